using System.Text.Json;

namespace Engine;

/// <summary>
/// Writes a reference to an engine object as the object's name. This only works within <see cref="WithNames"/>; otherwise, fields with such
/// references are left out.
/// </summary>
internal sealed class JsonReferenceShape(Type type) : JsonShape
{
    // The names in use on this thread. Shapes are shared by all threads, so the names can't be passed to their constructors.
    [ThreadStatic] private static IObjectNames? _names;

    public override bool IsSkipped => _names is null;

    /// <summary>Writes or reads JSON in which these names stand for engine objects.</summary>
    /// <returns>What <paramref name="work"/> returns.</returns>
    public static T WithNames<T>(IObjectNames names, Func<T> work)
    {
        IObjectNames? outerNames = _names;
        _names = names;
        try { return work(); }
        finally { _names = outerNames; }
    }

    public override void Write(Utf8JsonWriter writer, object? value) =>
        writer.WriteStringValue(Object.IsAlive(value) ? _names!.NameOf((Object)value) : "");

    public override void Validate(JsonElement element) => element.GetString();

    public override object? Read(JsonElement element, object? present)
    {
        string? name = element.GetString();
        return string.IsNullOrEmpty(name) ? null : _names!.Find(name, type);
    }
}
