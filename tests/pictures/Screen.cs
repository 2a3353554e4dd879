using Core.Localization;
using Driver;

/// <summary>A picture to take: the way there from the one before it, and the texts that must be on it.</summary>
internal sealed record Screen(string Name, Action<HeadlessHost> Show, params string[] Says)
{
    /// <summary>Goes there, and fails when it shows something else than its name says.</summary>
    public void Open(HeadlessHost game)
    {
        Show(game);
        foreach (var key in Says)
        {
            // What stands after a parameter isn't compared.
            var text = Get<LocalizationManager>().Localize(key).Split('{')[0];
            if (!game.Shows(text))
            {
                throw new InvalidOperationException($"The picture {Name} doesn't say '{text}'.");
            }
        }
    }
}
