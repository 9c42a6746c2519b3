/*
 * Applies one enabled state to each ButtonArray entry through SetButtonEnableState.
 */
namespace ONYR.UI.Common;

public partial class RadioButtonController
{
    public void SetEnableStateAll(bool isEnable)
    {
        for (var i = 0; i < ButtonArray.Length; i++) SetButtonEnableState(i, isEnable);
    }
}
