/*
 * Further members of the footer and the header, mostly for showing a footer button as closed and
 * for enabling buttons in bulk. A button counts as closed by the picture it shows, not by a flag,
 * so changing the picture changes the state.
 */
namespace ONYR.UI.Common.Window;

public partial class Footer
{
    public partial class ButtonInfo
    {
        /// <summary>
        /// Without the length check, a button that has no closed picture could match an empty
        /// sprite name.
        /// </summary>
        public bool IsShownClose => ImageNameClose.Length > 0 && Button.NormalSprite == ImageNameClose;

        /// <summary>Tells why the menu is closed, and until when.</summary>
        public Task OpenMaintenanceWindowAsync() =>
            UI.Common.Maintenance.MaintenanceManager.Instance.OpenMaintenanceWindowAsync(
                MaintenanceData!.maintenance_id, WebviewWindow.FooterButtonType.CLOSE);
    }
}

public partial class Footer
{
    /// <summary>
    /// With no history, PrevButtonActive falls back to NONE and leaves no button lit.
    /// </summary>
    public void ClearActiveButtonHistory() => prevActiveButtonInfo = null;

    public void SetEnabledAllButtons(bool isEnabled)
    {
        foreach (var info in ButtonArray) info.Button.SetEnableEx(isEnabled);
    }

    public void SetCloseButton(ButtonType type)
    {
        foreach (var info in ButtonArray)
        {
            // The closed button itself stays pressable while the others are disabled; one already
            // shown closed is left untouched.
            if (info.ButtonType != type) info.Button.SetEnableEx(false);
            else if (!info.IsShownClose)
            {
                info.Show(info.ImageNameClose);
                info.Button.SetEnableEx(true);
            }
        }
    }

    public void SetEnableAllButton()
    {
        foreach (var info in ButtonArray)
        {
            info.Button.SetEnableEx(true);
            // Only closed buttons get their normal picture back, so a lit one stays lit.
            if (info.IsShownClose) info.Show(info.ImageNameNormal);
        }
    }
}

public partial class Header
{
    public void SetEnabledPurchaseButton(bool isEnabled)
    {
        if (PurchaseButton.Enabled != isEnabled) PurchaseButton.Enabled = isEnabled;
    }
}
