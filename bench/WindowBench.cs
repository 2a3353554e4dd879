/*
 * Measures showing and hiding a window against a bare frame as the baseline. Setup puts a clock
 * moved by hand, an asset store and a container in place, builds a canvas with a UIPool, then runs
 * the measured method once. Each run shows a new model, plays one frame through the game loop and
 * hides that model again, so the next run starts with the window closed.
 */
using BenchmarkDotNet.Attributes;
using Core.Common;
using Core.Common.Components;
using Core.Events;
using Core.UI;
using Core.UI.Components.Window;
using Engine;
using Engine.Assets;
using Engine.Injection;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;

/// <summary>What it costs to open a window that has been open before. It has no motion, so that it is there at once.</summary>
public class WindowBench
{
    private readonly Container _container = new();
    private readonly HandClock _clock = new();
    private WindowManager _windows = null!;

    [GlobalSetup]
    public void Setup()
    {
        Clock.Current = _clock;
        // Handing over this assembly is what lists BenchWindow, by its Template attribute, so that
        // its address can be found.
        AssetStore.Current = new AssetStore("", typeof(WindowBench).Assembly);
        _container.Install<EventsInstaller>();
        _container.Install<UIInstaller>();
        _container.Start();
        ContainerContext.Instance.Container = _container;
        LoadedScenes.Current.Persistent.Add(new SceneObject("Events")).Add<EventSystemContainer>();
        var pool = Ui.New("Canvas").Canvas().Add<UIPool>();
        LoadedScenes.Current.Active.Add(pool.SceneObject);
        _container.Inject(pool);
        _windows = _container.Get<WindowManager>();
        // Work that only a first opening needs, such as loading the template, happens here and
        // stays out of the measured runs.
        Open_show_a_frame_and_close();
    }

    /// <summary>From the tap to the end of the first frame that shows the window, and away again.</summary>
    [Benchmark]
    public void Open_show_a_frame_and_close()
    {
        var model = new BenchModel();
        _windows.Show(model);
        Frame();
        // Without this check, a window that needs more than one frame would still give a time, but
        // for an opening that hadn't ended.
        if (!_windows.IsShowCompleted(nameof(BenchWindow)))
        {
            throw new InvalidOperationException("The window isn't there in the frame of the tap.");
        }

        _windows.Hide(model);
    }

    [Benchmark(Baseline = true)]
    public void Frame()
    {
        // Game time moves by a sixtieth of a second per frame, however long the frame takes to
        // compute.
        _clock.Advance(1 / 60.0);
        GameLoop.Current.RunFrame();
    }

    public sealed class BenchModel() : WindowModel(BenchWindow.Address);

    /// <summary>Thirty rows with a picture and a text each: some hundred objects.</summary>
    [Template(Address)]
    public sealed class BenchWindow : Window<BenchModel>
    {
        /// <summary>
        /// Doesn't begin with AssetCatalogue.Root, so a key has to give it in full.
        /// </summary>
        public const string Address = "Assets/Bench/Window";

        public static SceneObject Build()
        {
            var window = Ui.New("BenchWindow");
            window.Add<BenchWindow>();
            var body = window.Fill().Child("Body").Size(900, 1200).Image("ui/panel_window");
            window.Add<UIContainer>().Root = body;
            var rows = body.Child("Rows").Fill(40, 40, 40, 40).Vertical(8);
            for (var i = 0; i < 30; i++)
            {
                var row = rows.Child("Row").Size(800, 30).Horizontal(8);
                row.Child("Icon").Size(30, 30).Icon("ui/icon_info");
                row.Child("Text").Size(400, 30).Text("Driftwood", 24, Engine.Drawing.Color.White);
            }

            return window;
        }
    }
}
