/*
 * Carries shop products in an answer; the list is null until filled, while a product's texts start
 * empty.
 */
namespace ONYR.Data.WebAPI.Shop.Response;

public sealed class ProductListResponseData : ApiResponseDataBase
{
    public UserProductData[]? products;

    public sealed class UserProductData
    {
        public string product_id = "";
        public string name = "";
        public int amount, bonus, price;
        public string image = "";
        public bool display_flag;
    }
}
