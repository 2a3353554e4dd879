using Core.Common.Components;
using Core.Common.Extensions;
using Engine.Drawing;
using Engine.Ui;
using Game.Location.Actions;

namespace Game.Core.Effects;

/// <summary>Shows another picture in its target, as soon as that is loaded.</summary>
public sealed class SetImageSprite : TargetAction<Image>
{
    public required AssetReference<Picture> Sprite { get; init; }

    protected override Flow OnExecute(Image target, CancellationToken token)
    {
        target.LoadAsset(Sprite).SafeForget();
        return Flow.Completed;
    }
}
