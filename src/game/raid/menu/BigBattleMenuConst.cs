namespace ONYR.Data.Const;

/// <summary>Constants of the raid menu.</summary>
public static class BigBattleMenuConst
{
    /// <summary>Training and the tutorial are fought without a room.</summary>
    public enum AreaType { NORMAL = 1, TRAINING = 2, TUTORIAL = 3 }
}
