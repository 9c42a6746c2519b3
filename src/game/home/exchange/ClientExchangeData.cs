namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>A shop: what the server says of it, and its row.</summary>
public sealed class ClientExchangeData(UserExchangeData user)
{
    public UserExchangeData User => user;
    public MasterExchangeData Master { get; } = MasterData.Exchange[user.exchange_id];
}
