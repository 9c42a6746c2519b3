namespace ONYR.UI.Utility.Battle;

/// <summary>Anything that can be hit.</summary>
public interface IHitReceiver
{
    /// <summary>The character or gimmick that the hit concerns.</summary>
    ObjectController? ObjectController { get; }
}
