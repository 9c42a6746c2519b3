namespace ONYR.Libraries.CommonError;

/// <summary>In a raid every failure comes here.</summary>
public sealed class BigBattleErrorManager
{
    public static void ResetErrorStatus() { }
}
