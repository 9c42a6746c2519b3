namespace ONYR.UI.Utility.Battle;

/// <summary>A member of a room together with the object of its unit.</summary>
public sealed record RealtimePlayerProperty(int memberId, SceneObject player);
