namespace ONYR.Server.Protocol;

/// <summary>How often one player may call the action: so many times at once, and so many an hour from then on.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class LimitedAttribute(int atOnce, int anHour) : Attribute
{
    public int AtOnce => atOnce;
    public int AnHour => anHour;
}
