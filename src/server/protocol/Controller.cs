namespace ONYR.Server.Protocol;

/// <summary>
/// Answers the actions of one controller of the web API. Class and methods are found by name: "big_battle/set_battle_data" is
/// BigBattleController.SetBattleData. A method takes the client's request record or nothing, and returns the client's response record,
/// by which a partial maintenance knows the call, or nothing. What it throws undoes its changes; a <see cref="Refusal"/> tells the client a
/// code.
/// </summary>
public abstract class Controller
{
    public Store Store { get; internal set; } = null!;

    /// <summary>The player who calls. Only open actions are called without one.</summary>
    public Account Player { get; internal set; } = null!;

    /// <summary>The player's id as an open action's caller claims it: unproven.</summary>
    public long ClaimedUserId { get; internal set; }

    /// <summary>Where the call came from, as <see cref="CallerLimits"/> sees it.</summary>
    internal string Household { get; set; } = "";

    internal PasswordHashes Passwords { get; set; } = new();

    /// <summary>What a repetition of the request is answered, when the whole answer isn't worth keeping.</summary>
    internal object? AnswerToRepetition { get; private protected set; }

    protected ServiceState Service => Store.Find<ServiceState>(0) ?? new();

    /// <summary>What the client knows of its player: rank, money, coins.</summary>
    protected UserPlayerStatus Status => Owned.Status;

    /// <summary>The player's goods: the only way to take or give any.</summary>
    protected Possessions Owned => new(Store, Player.Id);

    protected Challenges Challenges => new(Store, Player.Id);
    protected Collection Collection => new(Store, Player.Id);

    protected void SavePlayer() => Store.Save(Player, Player.Id);
    protected void SaveStatus() => Store.Save(Status, Player.Id);
}

/// <summary>An action that can be called before signing in, under the common key.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OpenAttribute : Attribute;
