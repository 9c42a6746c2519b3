namespace ONYR.Data.WebAPI;

public partial class BaseDebugAPI<T>
{
    // For pages that don't care how a call has ended.
    public static void ErrorResponseHandler(ApiResponseDataBase? response = null) { }

    public static void EmptyErrorResponseHandler(ApiResponseDataBase? response = null) { }
}
