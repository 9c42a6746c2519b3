/*
 * Holds the answer to get_service_end_data, with both dates left as text for the reader to parse.
 */
namespace ONYR.Data.WebAPI.ServiceEnd.Response;

public sealed class GetServiceEndDataResponseData : ApiResponseDataBase
{
    public int user_id;
    public int payment_coin_amount;
    public string? service_end_date;
    public string? payback_end_date;
}
