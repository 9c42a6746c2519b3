/*
 * Asks once at the start whether the permission still has to be requested, and if so requests it
 * after a second.
 */
namespace ONYR.Tools;

/// <summary>Tries the device's question for a permission, and tells how it ended.</summary>
public sealed class CallPluginSample : Component
{
    private const DevicePermissionKind Asked = DevicePermissionKind.WRITE_EXTERNAL_STORAGE;

    [Authored] public Label StatusText { get; set; } = null!;

    protected override void Started() => StartRoutine(Ask());

    private IEnumerator Ask()
    {
        var permission = PermissionControllerFactory.CreatePermissionPolicy();
        permission.Init();
        if (!permission.ShouldShowPermissionWindow(Asked))
        {
            StatusText.Text = "権限取得の確認をする必要がありません";
            yield break;
        }
        yield return Wait.Seconds(1);
        // The routine does not wait for the answer; whichever callback runs writes the result.
        permission.RequestPermission(Asked, () => StatusText.Text = "パーミッション許可", () => StatusText.Text = "パーミッション拒否");
    }
}
