namespace Core.UI.Components.RTL;

/// <summary>Turns the order of the children round, as in a row.</summary>
public sealed class RTLChildOrder : RTLComponent
{
    protected override void Validate(bool rtl)
    {
        foreach (var child in Transform.Children.ToArray())
        {
            child.SetFirst();
        }
    }
}
