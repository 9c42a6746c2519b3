namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>What the windows of a workshop screen hand on to one another.</summary>
public abstract class WeaponWindowParameterBase : WindowParameterBase
{
    public abstract int BaseUserWeaponId { get; }

    internal abstract ClientWeaponDataBase Choices { get; }
}

/// <summary>Carries the player's choices for one visit of the screen.</summary>
public abstract class WeaponWindowParameter<TData> : WeaponWindowParameterBase where TData : ClientWeaponDataBase, new()
{
    public TData ClientData { get; set; } = new();

    public override int BaseUserWeaponId => ClientData.BaseUserWeaponId;

    internal override ClientWeaponDataBase Choices => ClientData;
}
