using System.Text.Json;

namespace Engine;

/// <summary>A reference to an engine object. Where nobody gives such objects names, it means nothing and is left out.</summary>
internal sealed class JsonReferenceShape(Type type) : JsonShape
{
    [ThreadStatic] private static IObjectNames? _names;

    public override bool IsSkipped => _names is null;

    /// <summary>Does some reading or writing in which references count.</summary>
    public static T WithNames<T>(IObjectNames names, Func<T> work)
    {
        IObjectNames? outer = _names;
        _names = names;
        try { return work(); }
        finally { _names = outer; }
    }

    public override void Write(Utf8JsonWriter writer, object? value) =>
        writer.WriteStringValue(Object.IsAlive(value) ? _names!.NameOf((Object)value) : "");

    public override void Validate(JsonElement element) => element.GetString();

    public override object? Read(JsonElement element, object? present) =>
        element.GetString() is { Length: > 0 } name ? _names!.Find(name, type) : null;
}
