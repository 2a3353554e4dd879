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
            LoadedScenes.Current.Find<MergeScreen>(includeInactive: true)!.Show().SafeForget();
            game.Seconds(1);
        }),
    ];

    private static T Get<T>()
        where T : class => ContainerContext.Instance.Container!.Get<T>();
}
