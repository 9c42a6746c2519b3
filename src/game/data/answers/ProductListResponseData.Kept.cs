namespace ONYR.Data.WebAPI.Shop.Response;

/// <summary>The coin shop's products as the game server would list them. The shop takes them from the purchase library instead.</summary>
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
