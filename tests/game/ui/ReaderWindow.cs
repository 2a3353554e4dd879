using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Flows;
using Engine.Scenes;
using Engine.Ui;
using Game.Look;

/// <summary>What one opening of the <see cref="ReaderWindow"/> reads out.</summary>
public sealed class ReaderModel() : WindowModel(ReaderWindow.Address)
{
    public bool IsRead { get; set; }
}

/// <summary>Needs its model also when it is open.</summary>
[Template(Address)]
public sealed class ReaderWindow : Window<ReaderModel>
{
    public const string Address = "Assets/Test/ReaderWindow";

    public static SceneObject Build()
    {
        var window = Ui.New("ReaderWindow");
        window.Add<ReaderWindow>();
        window.Window("Reader", 1100, 700);
        return window;
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        Model.IsRead = true;
    }
}
