using System.Numerics;
using Engine.Motion;
using Engine.Text;

namespace Game.Demo;

/// <summary>A panel with things for the island, which slides in and out, and a count of those that stand there.</summary>
public sealed partial class Stores : Component
{
    private Animator _animator = null!;
    private Label _count = null!;
    private bool _isClosed;
    private int _things;

    [Inject]
    private Harbour Harbour { get; set; } = null!;

    protected override void OnStart()
    {
        Harbour.Grown += Count;
        _count.Text = "0";
    }

    private void Toggle()
    {
        _isClosed = !_isClosed;
        _animator.SetBool("isClosed", _isClosed);
    }

    private void Count()
    {
        _count.Text = $"{++_things}";
        _count.Transform.PunchScale(new Vector3(0.3f, 0.3f, 0), 0.3f);
    }
}
