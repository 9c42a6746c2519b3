namespace ONYR.Data.DataCache;

public interface IClientView
{
    void CalculateParameter(bool isSafe);
}

/// <summary>
/// Values computed from one record of a player. It computes them once for a record; a caller who changed the record
/// in place asks for a new calculation.
/// </summary>
public abstract partial class ClientView<TRecord> : IClientView where TRecord : class
{
    protected TRecord? Record { get; private set; }
    public Player? ownerPlayer { get; private set; }
    public bool isAlreadyCalculate { get; private set; }

    public void SetReferense(TRecord? record, Player? owner)
    {
        if (!ReferenceEquals(record, Record) || !ReferenceEquals(owner, ownerPlayer)) isAlreadyCalculate = false;
        Record = record;
        ownerPlayer = owner;
    }

    /// <summary>Computes the values; a safe calculation leaves a view alone that is up to date.</summary>
    public void CalculateParameter(bool isSafe)
    {
        if ((isSafe && isAlreadyCalculate) || Record is null || (NeedsOwner && ownerPlayer is null)) return;
        isAlreadyCalculate = true;
        Calculate(Record);
    }

    protected virtual bool NeedsOwner => true;
    protected abstract void Calculate(TRecord record);
}
