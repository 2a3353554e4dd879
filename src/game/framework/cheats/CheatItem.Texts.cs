namespace Core.Admin.Cheat;

public partial class CheatItem
{
    /// <summary>A field to type in. The handler answers what the menu does next and the text to keep.</summary>
    public sealed class Input(string value, Func<string, (CheatAction Action, string Text)> handler) : CheatItem("Input")
    {
        public string Value { get; private set; } = value;

        public override CheatAction Execute(object? data)
        {
            (var action, Value) = handler((string)data!);
            return action;
        }
    }

    /// <summary>A text to read.</summary>
    public sealed class Text(string value) : CheatItem("Text")
    {
        private string _value = value;

        public Action? OnValueChange { get; set; }

        public string Value
        {
            get => _value;
            set => Change(ref _value, value, OnValueChange);
        }
    }
}
