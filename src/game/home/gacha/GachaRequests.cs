namespace ONYR.Data.WebAPI.Gacha.Request;

public sealed class GetGachaOddsListRequestData : ApiRequestDataBase
{
    public int gacha_id;

    /// <summary>Asks for the odds of a guaranteed slot instead; else 0.</summary>
    public int gacha_special_frame_id;

    /// <summary>Asks for the odds of a ticket that comes with a draw instead; else 0.</summary>
    public int gacha_ticket_id;
}

public sealed class ExecuteGachaRequestData : ApiRequestDataBase
{
    public int gacha_setting_id;

    /// <summary>How many tickets; 0 for a draw with coins.</summary>
    public int use_amount;
}
