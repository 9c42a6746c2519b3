namespace ONYR.UI.Utility.Battle;

/// <summary>Something that a character can aim at.</summary>
public interface ITargetable
{
    /// <summary>It may be chosen, or stay chosen, at this moment.</summary>
    bool IsTargetable { get; }
    ObjectController ObjectController { get; }
}
