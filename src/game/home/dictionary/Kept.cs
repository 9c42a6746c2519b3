/*
 * Adds a check that holds once any view is set up.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

public partial class DictionaryFrameController
{
    public bool IsEndSetup => Views.Any(view => view.IsEndSetup);
}
