namespace ONYR.UI.Utility.Battle;

/// <summary>Which warning an attack shows on the ground, and when.</summary>
public sealed class AttackAreaViewSetting
{
    public const string NotSetWarning = "攻撃範囲の表示をする場合は、攻撃範囲表示設定を行って下さい。";

    /// <summary>0 for no warning.</summary>
    [Authored] public int TypeId { get; set; }

    /// <summary>Seconds until it is shown.</summary>
    [Authored] public float StartInterval { get; set; }

    /// <summary>Seconds for which it is shown; 0 until it is stopped.</summary>
    [Authored] public float ViewTime { get; set; }

    /// <summary>It ends when the attack is cancelled.</summary>
    [Authored] public bool CancelFlag { get; set; } = true;
}
