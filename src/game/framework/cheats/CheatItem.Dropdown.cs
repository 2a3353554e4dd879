namespace Core.Admin.Cheat;

public partial class CheatItem
{
    /// <summary>The handler gets the chosen option and answers the text to keep.</summary>
    public sealed class Dropdown(
        string value,
        IEnumerable<string> options,
        Func<string, string> handler,
        bool closeOnExecute = false) : CheatItem("Dropdown")
    {
        public event Action? Updated;

        public List<string> Options { get; private set; } = [.. options];

        public string Value { get; private set; } = value;

        public Func<string, string> Handler { get; } = handler;

        public bool CloseOnExecute { get; } = closeOnExecute;

        public override CheatAction Execute(object? data)
        {
            Value = Handler(Options[(int)data!]);
            return CloseOnExecute ? CheatAction.Hide : CheatAction.None;
        }

        /// <summary>Offers other options. A value that is no longer among them gives way to the first one.</summary>
        public void UpdateOptions(IEnumerable<string> options)
        {
            Options = [.. options];
            if (!Options.Contains(Value))
            {
                Value = Options.FirstOrDefault("");
            }

            ForceUpdate();
        }

        public void ForceUpdate() => Updated?.Invoke();
    }
}
