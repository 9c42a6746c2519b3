/*
 * Exposes the fade's state, which Frame moves on to InEnd or OutEnd.
 */
namespace ONYR.UI.Utility.Battle;

public partial class OnyrTextureFadeController
{
    public State GetCurrentState() => currentState;
}
