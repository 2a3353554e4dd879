namespace Game.Scenario;

/// <summary>
/// What a scenario has taken from the player for longer than one step, such as locks. A step can give it back; the rest
/// comes back when the scenario ends.
/// </summary>
public sealed class ScenarioHoldings
{
    private readonly List<(object Key, IDisposable Holding)> _holdings = [];
    private bool _isOver;

    public bool Has(object key) => _holdings.Exists(entry => entry.Key.Equals(key));

    /// <summary>Keeps something under a key. After the scenario's end it is given back at once.</summary>
    public void Add(object key, IDisposable holding)
    {
        if (_isOver)
        {
            holding.Dispose();
        }
        else
        {
            _holdings.Add((key, holding));
        }
    }

    /// <summary>Gives back what was taken last under this key, if there is anything.</summary>
    public void GiveBack(object key)
    {
        if (_holdings.FindLastIndex(entry => entry.Key.Equals(key)) is >= 0 and var index)
        {
            var holding = _holdings[index].Holding;
            _holdings.RemoveAt(index);
            holding.Dispose();
        }
    }

    public void GiveBack()
    {
        _isOver = true;
        while (_holdings is [.., var last])
        {
            _holdings.RemoveAt(_holdings.Count - 1);
            last.Holding.Dispose();
        }
    }
}
