namespace Widget.Extensions;

/// <summary>The base of components that are touched. Switching one off makes its object untouchable.</summary>
public abstract class UIBehaviourBase : ComponentBase
{
    public override bool IsEnabled
    {
        get => base.IsEnabled;
        set
        {
            if (GetComponent<TouchArea>() is TouchArea area) area.Enabled = value;
            base.IsEnabled = value;
        }
    }
}
