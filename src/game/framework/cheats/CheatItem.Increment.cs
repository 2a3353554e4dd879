/*
 * Holds a number that changes through a handler: Execute passes it the proposed value, stores the
 * answer through the Value setter, which calls OnValueChange, and returns the preset Action.
 */
namespace Core.Admin.Cheat;

public partial class CheatItem
{
    /// <summary>
    /// A number with buttons for its steps. The handler gets the proposed value and answers the one to keep.
    /// </summary>
    public abstract class Increment<T>(string widget, T value, Func<T, T> handler, T[] steps) : CheatItem(widget)
    {
        private T _value = value;

        public Action? OnValueChange { get; set; }

        public T Value
        {
            get => _value;
            set => Change(ref _value, value, OnValueChange);
        }

        public Func<T, T> Handler { get; } = handler;

        public T[] Steps { get; } = steps;

        public CheatAction Action { get; set; }

        public override CheatAction Execute(object? data)
        {
            // With a handler that caps at 10, a proposed 12 is stored as 10; if Value was 10
            // already, OnValueChange stays silent. Unboxing is exact, so a boxed int throws in the
            // float kind.
            Value = Handler((T)data!);
            return Action;
        }
    }

    public sealed class IncrementInt(int value, Func<int, int> handler, params int[] steps)
        : Increment<int>("IncrementInt", value, handler, steps);

    public sealed class IncrementFloat(float value, Func<float, float> handler, params float[] steps)
        : Increment<float>("IncrementFloat", value, handler, steps);
}
