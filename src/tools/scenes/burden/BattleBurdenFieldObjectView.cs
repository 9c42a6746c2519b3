namespace ONYR.UI.Scenes.Tools.BattleBurdenView;

/// <summary>Stands for the window of field objects, which has nothing to make.</summary>
public sealed class BattleBurdenFieldObjectView : ComponentBase;
