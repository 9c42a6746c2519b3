namespace ONYR.UI.Utility.Battle;

/// <summary>The four values that everything with hit points has.</summary>
public interface IObjectParameter
{
    int MaxHp { get; set; }
    int Hp { get; set; }
    int Offense { get; set; }
    int Defense { get; set; }
}
