/*
 * Carries the mail address and text that ServiceEndApiClient posts to execute_send_payback_form.
 */
namespace ONYR.Data.WebAPI.ServiceEnd.Request;

public sealed class ExecuteSendPaybackFormRequestData : ApiRequestDataBase
{
    public string? mail_address;
    public string? content;
}
