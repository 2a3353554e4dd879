using Core.Common;
using Driver;
using Engine.Input;
using Engine.Scenes;
using Game.Profile;
using Game.UI;
using Shared.TaskUtils;

/// <summary>The screens of the game, each with the way there from the one before it.</summary>
internal static class Screens
{
    public static IReadOnlyList<(string Name, Action<HeadlessHost> Show)> All { get; } =
    [
        ("loading", game => game.Frames(5)),
        ("question", game =>
        {
            game.Until(() => game.Services.Question is not null);
            var question = game.Services.Question!;
            MessageCard.Ask(question.Title, question.Message, question.Buttons);
            game.Seconds(0.5);
        }),
        ("expedition", game =>
        {
            game.Press(Key.Escape);
            game.Services.Answer(0);
            game.Until(() => game.TryFind("InitialLoadingScreen") is null);
            game.Seconds(1);
        }),
        ("settings", game =>
        {
            game.Tap("Settings");
            game.Seconds(1);
        }),
        ("alert", game =>
        {
            game.Tap("Page/Copy");
            game.Seconds(2);
        }),
        ("level_up", game =>
        {
            game.Tap("Body/Close");
            game.Seconds(2);
            Get<PlayerController>().ProvideLevel(3);
            game.Seconds(2);
        }),
        ("merge_board", game =>
        {
            game.Tap("Continue");
            game.Seconds(2);
            Board.Show().SafeForget();
            game.Seconds(1);
        }),
        ("merge_item", game =>
        {
            TapCell(game, 2, 1);
            game.Tap("Info/Info");
            game.Seconds(0.5);
        }),
        ("merge_closet", game =>
        {
            game.Tap("Body/Close");
            game.Seconds(0.5);
            TapCell(game, 0, 6);
            TapCell(game, 0, 6);
            game.Seconds(0.5);
        }),
        ("journal", game =>
        {
            game.Tap("Body/Close");
            game.Seconds(0.5);
            game.Tap("Home");
            game.Seconds(1);
            game.Tap("Journal/Button");
            game.Seconds(0.5);
        }),
    ];

    private static MergeScreen Board => LoadedScenes.Current.Find<MergeScreen>(includeInactive: true)!;

    private static void TapCell(HeadlessHost game, int x, int y) =>
        game.Tap(game.PointOf(Board.Grid.GetCell(x, y)!.SceneObject));

    private static T Get<T>()
        where T : class => ContainerContext.Instance.Container!.Get<T>();
}
