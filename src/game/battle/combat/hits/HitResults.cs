namespace ONYR.UI.Utility.Battle;

/// <summary>How the roll for a critical hit fell.</summary>
public sealed class CriticalData
{
    /// <summary>How much of the receiver's defence counts.</summary>
    public float criticalCoefficient;
    public bool isCritical;
}

/// <summary>How an attack's attribute fares against the receiver's.</summary>
public sealed class AttributeData
{
    public float attributeCoefficient;
    public AttributeCompatibility attributeCompatibility;
}
