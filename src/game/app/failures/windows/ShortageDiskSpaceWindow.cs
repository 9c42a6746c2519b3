/*
 * Tells the player how many megabytes are missing and reacts to the button according to what the
 * room was for. OnWindowActive keeps the parameter, picks the message by its status and puts the
 * number in place of SIZE_STRING. OnClickUpdateButton later reads the same status to choose
 * between going back, starting the initialization again and quitting.
 */
namespace ONYR.UI.Common.Window;

/// <summary>For what there is too little room. Nobody asks with INITIAL at present, which has the text of the template.</summary>
public enum ShortageDiskSpaceStatus { INITIAL = 0, TUTORIAL = 1, START_UP = 2, BATCH_DOWNLOAD = 3 }

public sealed class ShortageDiskSpaceWindowParameter : WindowParameter
{
    /// <summary>Megabytes that are missing.</summary>
    public int ShortageDiskSpace { get; set; }
    public ShortageDiskSpaceStatus shortageDiskSpaceStatus { get; set; }
}

/// <summary>Tells how much room is missing on the device. What happens next depends on what the room was for.</summary>
public sealed class ShortageDiskSpaceWindow : WindowBase
{
    /// <summary>
    /// Must match the run of X in ROOM_NEEDED and in the label's own text; otherwise Replace finds
    /// nothing and the number never appears.
    /// </summary>
    public const string SIZE_STRING = "XXXXXXX";
    /// <summary>
    /// Width for the alignment in string.Format, not a limit: shorter numbers are padded on the
    /// left, longer ones are written in full.
    /// </summary>
    public const string NUMBER_OF_DIGITS = "7";
    public const string TUTORIAL_MESSAGE = "[000000]「蒼環 DRENN」のプレイに必要な容量が不足しています。" + ROOM_NEEDED;
    public const string STARTUP_MESSAGE = "[000000]「蒼環 DRENN」のプレイに必要な容量が不足している為、アプリを終了します。" + ROOM_NEEDED;
    public const string BATCH_DOWNLOAD_MESSAGE = "[000000]一括ダウンロードに必要な容量が不足しています。" + ROOM_NEEDED;

    private const string ROOM_NEEDED = "\n[-][FF0000] XXXXXXX[-][000000] MB以上の空き容量を確保してから再度お試しください。[-]";

    private ShortageDiskSpaceWindowParameter? shortageDiskSpaceWindowParameter;

    [Authored] public Label MessageLabel { get; set; } = null!;

    public static ShortageDiskSpaceWindow? Instance => ObjectFactory.Window.Single<ShortageDiskSpaceWindow>();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // Callers must pass a ShortageDiskSpaceWindowParameter: another type fails at this cast,
        // and null at the next line, where the status is read.
        shortageDiskSpaceWindowParameter = (ShortageDiskSpaceWindowParameter)parameter!;
        var message = shortageDiskSpaceWindowParameter.shortageDiskSpaceStatus switch
        {
            ShortageDiskSpaceStatus.TUTORIAL => TUTORIAL_MESSAGE,
            ShortageDiskSpaceStatus.START_UP => STARTUP_MESSAGE,
            ShortageDiskSpaceStatus.BATCH_DOWNLOAD => BATCH_DOWNLOAD_MESSAGE,
            _ => MessageLabel.Text,
        };
        // The doubled braces leave "{0, 7}" as the format, so 512 becomes four spaces and "512",
        // as wide as the placeholder it replaces.
        MessageLabel.Text = message.Replace(SIZE_STRING,
            string.Format($"{{0, {NUMBER_OF_DIGITS}}}", shortageDiskSpaceWindowParameter.ShortageDiskSpace));
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable]
    public void OnClickUpdateButton()
    {
        Debug.Log("OnClickUpdateButton");
        // Lack of room for a batch download only closes the window, and the tutorial case runs the
        // initialization again. START_UP, INITIAL and a missing parameter all end the application.
        switch (shortageDiskSpaceWindowParameter?.shortageDiskSpaceStatus)
        {
            case ShortageDiskSpaceStatus.BATCH_DOWNLOAD: NavigationHelper.GoBackWindow(); break;
            case ShortageDiskSpaceStatus.TUTORIAL: CommonManager.Instance.RepeatAppInitialize(); break;
            default: CommonManager.Instance.ApplicationQuit(); break;
        }
    }
}
