namespace ONYR.UI.Utility.Battle;

/// <summary>Tells the player who tries to attack from a safe place that it can't be done there.</summary>
public sealed class BattleSafetyInformationManager : SingletonComponentBase<BattleSafetyInformationManager>
{
    [Authored] private BattleSafetyInformationController? BattleSafetyInformationController { get; set; }

    public void ShowSafetyInformation()
    {
        if (BattleSafetyInformationController.Exists()) BattleSafetyInformationController.Show();
    }
}
