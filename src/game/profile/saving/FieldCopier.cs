using System.Reflection;
using Newtonsoft.Json;

namespace Core.PlayerProfile;

/// <summary>Copies an object field by field: those that are saved deeply, all others as they are.</summary>
internal sealed class FieldCopier : Copier
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Func<object, object> SHALLOW = typeof(object)
        .GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!
        .CreateDelegate<Func<object, object>>();

    private readonly FieldInfo[] _fields;

    public FieldCopier(Type type)
    {
        var fields = new List<FieldInfo>();
        for (var level = type; level is not null; level = level.BaseType)
        {
            fields.AddRange(level.GetFields(Own));
        }

        // A class that names none of its members for the file is a plain value and saves them all.
        var savesAll = !type.IsAssignableTo(typeof(ProfileRecord)) && !fields.Exists(IsSaved);
        _fields = [.. fields.Where(field => (savesAll || IsSaved(field)) && !SavedCopy.IsFixed(field.FieldType))];
    }

    public override object Copy(object source)
    {
        var copy = SHALLOW(source);
        foreach (var field in _fields)
        {
            field.SetValue(copy, CopyValue(field.GetValue(source)));
        }

        return copy;
    }

    private static bool IsSaved(FieldInfo field) =>
        field.IsDefined(typeof(JsonPropertyAttribute))
        || (PropertyBehind(field)?.IsDefined(typeof(JsonPropertyAttribute)) ?? false);

    private static PropertyInfo? PropertyBehind(FieldInfo field) => field.Name[0] == '<'
        ? field.DeclaringType!.GetProperty(field.Name[1..field.Name.IndexOf('>')], Own)
        : null;
}
