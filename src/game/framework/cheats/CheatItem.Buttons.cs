/*
 * Provides two menu entries that leave the work to a delegate: a button passes the delegate's
 * answer on to the menu, while a checkbox stores the state that its handler returns and keeps the
 * menu as it is.
 */
namespace Core.Admin.Cheat;

public partial class CheatItem
{
    public sealed class Button(string label, Func<CheatAction> executor) : CheatItem("Button")
    {
        private string _label = label;

        /// <summary>One that always has the menu do the same next.</summary>
        public Button(string label, Action deed, CheatAction next = CheatAction.Hide)
            : this(label, () =>
            {
                deed();
                return next;
            })
        {
        }

        public Action? OnLabelChange { get; set; }

        public string Label
        {
            get => _label;
            // OnLabelChange is called after the new text is stored, and not at all when the text
            // is the same.
            set => Change(ref _label, value, OnLabelChange);
        }

        public override CheatAction Execute(object? data) => executor();
    }

    /// <summary>The handler gets the new state and answers the one to keep.</summary>
    public sealed class Checkbox(string label, bool value, Func<bool, bool> handler) : CheatItem("Checkbox")
    {
        public string Label { get; } = label;

        public bool Value { get; private set; } = value;

        public override CheatAction Execute(object? data)
        {
            // The cast needs a boxed bool; null throws before the handler runs. A handler that
            // answers false to true leaves the box unchecked.
            Value = handler((bool)data!);
            return CheatAction.None;
        }
    }
}
