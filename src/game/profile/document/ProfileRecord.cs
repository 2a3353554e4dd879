using Core.Common;
using Newtonsoft.Json;

namespace Core.PlayerProfile;

/// <summary>
/// Something that the profile saves: the fields with a JSON key, nothing else. A change raises one flag for the whole
/// profile, and the profile is written soon after.
/// </summary>
[AOTEnsure]
[JsonObject(MemberSerialization.OptIn)]
public abstract class ProfileRecord
{
    protected ProfileRecord() => SetDirty();

    /// <summary>Whether any record has changed since the last save. Making a record counts as a change.</summary>
    public static bool Dirty { get; set; }

    public static void Reset() => Dirty = false;

    /// <summary>Call it after changing a list or map of the record in place.</summary>
    public void SetDirty() => Dirty = true;

    /// <summary>Writes a field and answers whether that changed anything.</summary>
    protected bool Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
        {
            return false;
        }

        field = value;
        SetDirty();
        return true;
    }
}
