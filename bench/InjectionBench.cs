/*
 * Times injection from a scene container that has a parent. Setup registers one service in the
 * parent and the other in the scene container, and hangs 100 objects with a Part each under
 * `_view`. One benchmark then injects a plain object, the other a whole tree. Both targets are
 * created once and injected again on each call, so creating them isn't counted.
 */
using BenchmarkDotNet.Attributes;
using Engine.Injection;
using Engine.Scenes;

/// <summary>What it costs to inject one object, and a spawned view.</summary>
public class InjectionBench
{
    /// <summary>
    /// The inner container becomes the parent, which Setup reaches through `Parent!`.
    /// </summary>
    private readonly Container _scene = new(new Container());
    private readonly TenMembers _target = new();
    private readonly SceneObject _view = new("view");

    [GlobalSetup]
    public void Setup()
    {
        _scene.Parent!.Add<ApplicationService>();
        _scene.Add<SceneService>();
        for (var i = 0; i < 100; i++)
        {
            var child = new SceneObject("part");
            child.Add<Part>();
            // All parts hang directly under the view, so the tree is wide but only one level deep.
            child.Transform.SetParent(_view.Transform);
        }
    }

    [Benchmark]
    public void Object_with_ten_members() => _scene.Inject(_target);

    [Benchmark]
    public void View_of_100_objects() => _scene.InjectTree(_view);

    public class ApplicationService;

    public class SceneService;

    public class TenMembers
    {
        /// <summary>
        /// The five A members ask for a service that is registered only in the parent, the five S
        /// members for one in the scene container itself, so both ways of finding a service weigh
        /// the same.
        /// </summary>
        [Inject] public ApplicationService A1 { get; set; } = null!;

        [Inject] public ApplicationService A2 { get; set; } = null!;

        [Inject] public ApplicationService A3 { get; set; } = null!;

        [Inject] public ApplicationService A4 { get; set; } = null!;

        [Inject] public ApplicationService A5 { get; set; } = null!;

        [Inject] public SceneService S1 { get; set; } = null!;

        [Inject] public SceneService S2 { get; set; } = null!;

        [Inject] public SceneService S3 { get; set; } = null!;

        [Inject] public SceneService S4 { get; set; } = null!;

        [Inject] public SceneService S5 { get; set; } = null!;
    }

    public class Part : Component
    {
        [Inject] public SceneService Service { get; set; } = null!;
    }
}
