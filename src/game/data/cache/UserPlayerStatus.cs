namespace ONYR.Data.DataCache;

/// <summary>The status of the signed-in player.</summary>
public sealed class UserPlayerStatus
{
    public int user_id;
    public string name = "";
    public string comment = "";
    public int rank;

    /// <summary>All experience, from rank 1.</summary>
    public int experience_value;
    public int current_deck_number;

    /// <summary>The unit that the player shows to others.</summary>
    public int unit_id;

    /// <summary>How many friends the player has.</summary>
    public int friend_number;

    /// <summary>The main battle type follows the main unit of the deck in use.</summary>
    public bool auto_battle_type_flag;
    public int main_battle_type_id;
    public int money;
    public int soul;
    public int? birthYear;
    public int? birthMonth;
    public UserCoinAmountData? coin_data;
    public string last_login_time = "";
}

/// <summary>The coins of the signed-in player: bought ones and gifts.</summary>
public sealed class UserCoinAmountData
{
    public int total;
    public int payment;
    public int free;

    /// <summary>All coins, of which it also leaves the sum in the record.</summary>
    public int Amount => total = payment + free;
}
