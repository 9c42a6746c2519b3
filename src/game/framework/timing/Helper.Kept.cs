/*
 * Reports a job's failure, which stays readable until Release or the next Start.
 */
namespace Plovak.Brova.Client.Util.Helper;

public partial class ThreadHelper
{
    public bool IsError() => ProcessException is not null;
}
