namespace ONYR.AppDebug.Menu;

/// <summary>Puts the service, or parts of it, into maintenance. Opening the page anew ends that.</summary>
public sealed partial class MaintenanceDebugMenu : DebugMenuItem
{
    private static readonly Vector2 BUTTON_SIZE = new(300, 48);
    private static readonly MaintenanceType[] types = Enum.GetValues<MaintenanceType>();

    [PerWorld] public static partial MaintenanceStatus MaintenanceStatus { get; set; }
    [PerWorld] public static partial Dictionary<MaintenanceType, bool> MaintenanceFlagTable { get; set; }

    protected override void Created()
    {
        base.Created();
        (MaintenanceStatus, MaintenanceFlagTable) = (MaintenanceStatus.NONE, types.ToDictionary(type => type, _ => false));
        ForcedTroubles.Apply();
    }

    public override void OnDebugGUI()
    {
        var flags = MaintenanceFlagTable;
        GUIHelper.Label($"メンテステータス [ {MaintenanceStatus} ]", BUTTON_SIZE);
        foreach (var type in types) flags[type] ^= GUIHelper.Button($"メンテタイプ [ {type} ] : {flags[type]}", BUTTON_SIZE);
        MaintenanceStatus = flags[MaintenanceType.NORMAL] || flags[MaintenanceType.EMERGENCY] ? MaintenanceStatus.ALL
            : flags.ContainsValue(true) ? MaintenanceStatus.PARTIAL : MaintenanceStatus.NONE;
        if (GUI.Changed) ForcedTroubles.Apply();
    }
}
