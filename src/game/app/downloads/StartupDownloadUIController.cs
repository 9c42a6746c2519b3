/*
 * Shows a background and one of two popup texts. CreateSetupTask sets the text at once and returns
 * the background's load as a task; Release lets go of the background.
 */
namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>The first download, or the check whether there is anything new.</summary>
public sealed class StartupDownloadUIController : AppDataUpdateWindowUIBase
{
    public const string START_UP_DOWNLOAD_TEXT = "初回ダウンロード中";
    public const string CHECK_FILE_UPDATE_TEXT = "更新ファイルチェック中";

    [Authored] public TextureLoader Background { get; set; } = null!;
    [Authored] public Label PopupLabel { get; set; } = null!;

    public override Task CreateSetupTask(WindowParameter? parameter)
    {
        // Only START_UP gives the first-download text; any other type, even the parameter's
        // default UNIT_INTRODUCTION, gives the check text. A null parameter throws here.
        var isFirst = ((AppDataUpdateWindowParameter)parameter!).windowUIType == ContentsDownloadWindowType.START_UP;
        PopupLabel.Text = isFirst ? START_UP_DOWNLOAD_TEXT : CHECK_FILE_UPDATE_TEXT;
        return new Task(Background.LoadAsync(ImageResourceSetting.Common.GetStartupDownloadBackgroundName()));
    }

    public override void Release() => Background.Release();
}
