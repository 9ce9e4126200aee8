const { withGradleProperties } = require('expo/config-plugins');

/** Release builds die on the memory that the template leaves them. */
const memory = '-Xmx4096m -XX:MaxMetaspaceSize=1024m';

module.exports = (config) =>
  withGradleProperties(config, (project) => {
    const key = 'org.gradle.jvmargs';
    project.modResults = [
      ...project.modResults.filter((entry) => entry.type !== 'property' || entry.key !== key),
      { type: 'property', key, value: memory },
    ];
    return project;
  });
