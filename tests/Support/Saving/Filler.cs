using System.Runtime.CompilerServices;
using Quorrel;

namespace Support;

/// <summary>
/// Fills objects with values, so that a test notices if a save loses or mixes up any of them. Each member that a save keeps gets a value
/// that differs from its default and from its neighbours.
/// </summary>
/// <param name="root">An inactive object. Objects to which references lead are created below it.</param>
public sealed class Filler(GameObject root)
{
    private const int MAX_DEPTH = 5; // records may hold records of their own kind, and so on without end
    private const int LIST_LENGTH = 2;
    private const int GUID_BYTES = 16; // arrays of bytes hold identifiers of this length

    private int _count; // of all values so far, from which the next one is made

    /// <summary>All that was filled and wants to be told of saves and loads, the innermost records first.</summary>
    public List<ISaveCallbacks> Listeners { get; } = [];

    public void Fill(object subject) => Fill(subject, depth: 0);

    /// <summary>Creates a component below the root, or an asset.</summary>
    public Object Create(Type type) => type switch
    {
        _ when type == typeof(GameObject) => NewChild(),
        _ when type == typeof(Transform) => NewChild().Transform,
        _ when type.IsAssignableTo(typeof(Component)) => NewChild().AddComponent(type),
        _ => CreateAsset(type),
    };

    private static Object CreateAsset(Type type) => type switch
    {
        _ when type.IsAssignableTo(typeof(DataAsset)) => DataAsset.Create(type),
        _ when type == typeof(Texture) || type == typeof(Texture2D) => new Texture2D(2, 2),
        _ when type == typeof(Sprite) => Sprite.Create(new Texture2D(2, 2)),
        _ when type == typeof(AudioClip) => AudioClip.FromSamples("Beep", [0, 0.5f], 1, 8000),
        _ => (Object)Activator.CreateInstance(type)!,
    };

    private GameObject NewChild() => new($"Part {++_count}", root.Transform);

    private void Fill(object subject, int depth)
    {
        foreach (KeptMember member in KeptMembers.Of(subject.GetType()))
        {
            bool isLayer = member.Name.EndsWith("ortingLayerId"); // must be the id of a layer that exists
            member.Set(subject, isLayer ? SortingLayers.INTERACTIVE : ValueOf(member.Type, member.Get(subject), depth));
        }
        if (subject is not ISaveCallbacks listener) return;
        listener.AfterLoad();
        Listeners.Add(listener);
    }

    private object? ValueOf(Type type, object? present, int depth) => type switch
    {
        _ when type == typeof(bool) => present is not true,
        _ when type == typeof(string) => $"text {++_count}",
        _ when type == typeof(float) => Fraction(),
        _ when type == typeof(Vector2) => new Vector2(Fraction(), Fraction()),
        _ when type == typeof(Vector3) => new Vector3(Fraction(), Fraction(), Fraction()),
        _ when type == typeof(Vector4) => new Vector4(Fraction(), Fraction(), Fraction(), Fraction()),
        _ when type == typeof(Quaternion) => Quaternion.CreateFromYawPitchRoll(Fraction(), Fraction(), Fraction()),
        _ when type == typeof(Color) => new Color(Fraction(), Fraction(), Fraction(), Fraction()),
        _ when type == typeof(Rect) => new Rect(Fraction(), Fraction(), Fraction(), Fraction()),
        { IsEnum: true } => AnotherOf(type, present ?? Enum.ToObject(type, 0)),
        { IsPrimitive: true } => Convert.ChangeType(++_count % 25 + 2, type),
        _ when type.IsAssignableTo(typeof(Object)) => ReferenceTo(type),
        _ when SavedFields.ElementTypeOf(type) is { } element => ListOf(type, element, depth),
        _ => depth < MAX_DEPTH ? RecordOf(type, depth + 1) : present,
    };

    // Returns whole 255ths, because some colours are saved as bytes.
    private float Fraction() => (++_count % 250 + 1) / 255f;

    private static object AnotherOf(Type enumeration, object present) =>
        Enum.GetValues(enumeration).Cast<object>().FirstOrDefault(value => !value.Equals(present), present);

    private object ListOf(Type type, Type element, int depth)
    {
        var items = Array.CreateInstance(element, element == typeof(byte) ? GUID_BYTES : LIST_LENGTH);
        for (int i = 0; i < items.Length; i++) items.SetValue(ValueOf(element, null, depth), i);
        return type.IsArray ? items : Activator.CreateInstance(type, [items])!;
    }

    private object RecordOf(Type type, int depth)
    {
        object record = type.GetConstructor([])?.Invoke(null) ?? RuntimeHelpers.GetUninitializedObject(type);
        if (!KeptMembers.IsHandWritten(type)) Fill(record, depth);
        return record;
    }

    /// <summary>Creates an object to which a field of some type can refer.</summary>
    /// <returns>Null if no saved type fits the field.</returns>
    private Object? ReferenceTo(Type declared)
    {
        // The field's own type comes first, and a box is the usual collider.
        Type? type = SerializationMappings.RegisteredTypes
            .Where(type => type.IsAssignableTo(declared) && !type.IsAbstract)
            .OrderByDescending(type => type == declared).ThenByDescending(type => type == typeof(BoxCollider2D))
            .FirstOrDefault();
        if (type is null) return null;
        if (type.IsAssignableTo(typeof(SceneObject))) return Create(type);
        return new Asset<Object>($"Fillings/{root.InstanceId}/{++_count}", () => CreateAsset(type)).Value;
    }
}
