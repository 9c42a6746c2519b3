namespace ONYR.Network.Realtime;

public partial class RpcCodec
{
    public static IEnumerable<RpcCodec> All => byName.Values;
}
