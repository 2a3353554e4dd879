using Core.Common;
using Driver;
using Game.Profile;

/// <summary>The screens of the game, each with the way there from the one before it.</summary>
internal static class Screens
{
    public static IReadOnlyList<(string Name, Action<HeadlessHost> Show)> All { get; } =
    [
        ("loading", game => game.Frames(5)),
        ("consent", game => game.Until(() => game.Services.Question is not null)),
        ("expedition", game =>
        {
            game.Services.Answer(0);
            game.Until(() => game.TryFind("InitialLoadingScreen") is null);
            game.Seconds(1);
        }),
        ("level_up", game =>
        {
            Get<PlayerController>().ProvideLevel(3);
            game.Seconds(2);
        }),
    ];

    private static T Get<T>()
        where T : class => ContainerContext.Instance.Container!.Get<T>();
}
