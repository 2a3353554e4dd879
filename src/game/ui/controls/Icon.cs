using Engine.Assets;
using Engine.Drawing;

namespace Core.UI.Components;

/// <summary>
/// What stands for something: a picture or, where that has a life of its own, a template. Content writes the address of either.
/// </summary>
public sealed class Icon
{
    private Icon(Picture? picture, ITemplate? template) => (Picture, Template) = (picture, template);

    public Picture? Picture { get; }

    public ITemplate? Template { get; }

    public static Icon Parse(string address)
    {
        var entry = AssetStore.Current.Catalogue.Find(address, typeof(Picture)) ?? throw new FormatException($"there is no asset '{address}'");
        return AssetStore.Current.LoadNow<object>(entry.Address) switch
        {
            Picture picture => new Icon(picture, null),
            ITemplate template => new Icon(null, template),
            _ => throw new FormatException($"{entry} is neither a picture nor a template"),
        };
    }
}
