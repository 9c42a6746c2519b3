/*
 * Gives the shared text editor the player's name, its limit and the call that saves it.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed partial class NameChangeWindowController : ProfileTextController
{
    public const int TEXT_LIMIT = 10;

    protected override int Limit => TEXT_LIMIT;
    protected override string OverLimitLog => "Input name value over error log";
    protected override string Current { get => UserData.Player.Status!.name; set => UserData.Player.Status!.name = value; }
    /// <summary>
    /// Trimmed after cleaning, so spaces that the cleaning leaves at the ends go too.
    /// </summary>
    protected override string Entered => PlayerNameFilter.Clean(Input.Value).Trim();
    protected override ApiCall Send(string text) => MenuApiClient.SetUserName(new() { name = text });
}
