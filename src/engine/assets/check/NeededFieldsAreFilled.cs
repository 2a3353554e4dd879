using System.Collections;

namespace Engine.Assets;

/// <summary>Finds configs that lack what the program can't do without.</summary>
public sealed class NeededFieldsAreFilled : IContentRule
{
    /// <inheritdoc/>
    public void Check(ContentCheck content)
    {
        foreach (var (_, field, value, place) in content.FindMarked<NeededAttribute>())
        {
            if (value is null or "" or AssetReference { IsKeyValid: false } || value is ICollection { Count: 0 })
            {
                content.Fail(place, $"{field} is empty, but needed");
            }
        }
    }
}
