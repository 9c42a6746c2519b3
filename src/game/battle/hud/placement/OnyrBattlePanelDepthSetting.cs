namespace ONYR.UI.Utility.Battle;

/// <summary>The layers of the battle's HUD, from the back to the front.</summary>
public enum OnyrBattlePanelDepth { MANUAL = -1, DEFAULT = 0, FIELD = 10, BACK = 20, MAIN = 30, FRONT = 40, POPUP = 50, SYSTEM = 100 }

public enum DepthType { BATTLE, COMMON }

/// <summary>Puts a panel into one of the battle's layers, or into one of the menus'.</summary>
public sealed class OnyrBattlePanelDepthSetting : OnyrPanelDepthSetting
{
    /// <summary>A manual panel keeps the depth that it has.</summary>
    [Authored] public OnyrBattlePanelDepth BattlePanelDepth { get; set; } = OnyrBattlePanelDepth.MANUAL;

    [Authored] public DepthType DepthType { get; set; }

    public override void Setup()
    {
        if (DepthType == DepthType.COMMON) base.Setup();
        else if (BattlePanelDepth != OnyrBattlePanelDepth.MANUAL) Apply((int)BattlePanelDepth + OffsetDepth);
    }
}
