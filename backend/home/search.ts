import { asFile, customersOf, findCustomer } from '../customer/customers.ts';
import { fileTable } from '../customer/files.ts';
import { newsOf } from '../news/articles.ts';
import { productsOf } from '../product/products.ts';
import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import { modulesOf } from './menu.ts';

/** The search through everything that the platform knows. A dealer finds no customer but himself. */
export const search = service('/platform', { token: inQuery }, (world) => ({
  'vkq.php/api/Home/search': (call) => {
    const demo = world.at('');
    const word = call.value('keyword').toLowerCase();
    const isFound = (text: string) => text.toLowerCase().includes(word);
    return [
      ...modulesOf(world, call.person)
        .filter(({ name }) => isFound(name))
        .map(({ label }) => ({ type: 'module', label })),
      ...customersOf(world)
        .filter(
          ({ telephoneList }) =>
            call.person?.role === 'staff' || telephoneList.includes(call.person?.phone ?? ''),
        )
        .map(({ id, customerName, telephoneList }) => ({
          id,
          name: customerName,
          phone: telephoneList[0] ?? '',
        }))
        .filter(({ name, phone }) => isFound(`${name}/${phone}`))
        .map((customer) => ({
          type: 'customer',
          ...customer,
          url: `${demo}/platform/search/customer?id=${customer.id}`,
          urls: fileTable(world),
          tokenurl: `${demo}/order/token`,
        })),
      ...productsOf(world)
        .filter(({ productname }) => isFound(productname))
        .map(({ productid, productname, picurl, product_detail }) => ({
          type: 'product',
          id: productid,
          productname,
          picurl,
          url: product_detail,
        })),
      ...newsOf(world)
        .filter(({ title }) => isFound(title))
        .slice(0, 5)
        .map(({ id, title, posterurl }) => ({
          type: 'news',
          title,
          posterurl,
          url: `${demo}/platform/news/detail/id/${id}`,
        })),
    ];
  },
}));

/** What a result leads to, under the address that came with it. It has everything but the customer's id. */
export const searchResults = service('/platform/search', {}, (world) => ({
  customer: (call) => {
    const customer = findCustomer(world, call.value('id'));
    if (!customer) return refuse('客户不存在');
    const { id: _, ...base_info } = asFile(customer);
    return { base_info };
  },
}));
