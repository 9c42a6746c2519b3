namespace ONYR.Network.Realtime;

public partial class RpcCodec
{
    public static IEnumerable<RpcCodec> All => byName.Values;
}

/// <summary>Keys kept for small enemies, which so far use those of the bosses.</summary>
public enum LesserEnemyRpcKey { UNIQUE_ID = 1, DAMAGE = 2, HP = 3, RECOVERY = 4 }

public partial class RpcManager
{
    public const float SEND_INTERVAL_SECOND_1 = 1, SEND_INTERVAL_SECOND_2 = 2, SEND_INTERVAL_SECOND_5 = 5;
}
