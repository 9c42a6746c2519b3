/*
 * Logs the failure at once, then leaves its handling and the retry target to the general error
 * routine.
 */
namespace ONYR.Libraries.CommonError;

public partial class CommonErrorManager
{
    public IEnumerator OnGeneralMaintenanceFileCheckError(MaintenanceException exception, Func<IEnumerator?>? retryTarget)
    {
        Debug.Log("メンテファイルチェックエラーハンドラ：" + exception);
        return ExecuteGeneralErrorProcessAsync(exception, retryTarget);
    }
}
