using System.Globalization;

namespace Support;

/// <summary>
/// Notes all that the save format keeps of some objects and of all that is below them, as texts, field by field. To test a save, take a
/// snapshot, save, destroy and load the objects, take another snapshot, and compare the two. A reference is the same if it leads to the
/// same place.
/// </summary>
public sealed class WorldSnapshot
{
    private const int DECIMALS = 3;

    // The place of each object and component, such as "/Kitchen/Fridge:SpriteRenderer".
    private readonly Dictionary<Object, string> _places = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<string, string> _values = []; // by their places

    public WorldSnapshot(params IEnumerable<GameObject> roots)
    {
        FindPlaces(roots, above: ""); // of all objects, before any reference to them is noted
        foreach ((Object subject, string place) in _places.ToList()) NoteMembers(place, subject);
    }

    /// <summary>All values, by their places, such as <c>/Kitchen/Fridge:SpriteRenderer._color</c>.</summary>
    public IReadOnlyDictionary<string, string> Values => _values;

    /// <summary>Returns a line for each value that is different in a later snapshot, or is only in one of the two.</summary>
    public List<string> DifferencesTo(WorldSnapshot later) =>
    [
        .. from place in _values.Keys.Union(later._values.Keys)
           let before = _values.GetValueOrDefault(place, "nothing")
           let after = later._values.GetValueOrDefault(place, "nothing")
           where before != after
           select $"{place}: was {before}, is {after}",
    ];

    public void AssertSameAs(WorldSnapshot later) => FaultList.AssertNone(DifferencesTo(later));

    /// <summary>
    /// Gives a name to the place of each object and component. A loaded object may have its components in another order. So components are
    /// named by their types, and several of one type are numbered in the order of what they hold.
    /// </summary>
    private void FindPlaces(IEnumerable<GameObject> siblings, string above)
    {
        List<GameObject> saved = [.. siblings.Where(sibling => !sibling.IsNeverSaved)];
        _values[$"{above}/"] = string.Join(", ", saved.Select(sibling => sibling.Name));
        foreach ((GameObject subject, string name) in Numbered(saved, sibling => sibling.Name))
        {
            string place = _places[subject] = $"{above}/{name}";
            var components = subject.GetComponents<Component>().Where(component => !component.IsNeverSaved)
                .GroupBy(component => component.GetType())
                .SelectMany(alike => alike.Count() > 1 ? alike.OrderBy(Settings, StringComparer.Ordinal) : alike.AsEnumerable());
            foreach ((Component part, string type) in Numbered(components, part => part.GetType().Name))
                _places[part] = $"{place}:{type}";
            FindPlaces(subject.Transform.Children.Select(child => child.GameObject), place);
        }
    }

    /// <summary>
    /// Finds the first of several components of one object that hold exactly the same. They can't be told apart after a load, so references
    /// to any of them count as references to the first one.
    /// </summary>
    /// <returns>The place of the first one, or null if a component is the only one of its type.</returns>
    private string? FirstTwinOf(Object target)
    {
        if (target is not Component part) return null;
        List<Component> alike = part.GetComponents<Component>().FindAll(other => other.GetType() == part.GetType());
        if (alike.Count == 1) return null;

        string settings = Settings(part);
        return alike.Where(other => Settings(other) == settings).Select(_places.GetValueOrDefault).Min(StringComparer.Ordinal);
    }

    /// <summary>Returns all that a component or record holds, in one line.</summary>
    private static string Settings(object holder) =>
        string.Join(';', KeptMembers.Of(holder.GetType()).Select(member => Setting(member.Get(holder))));

    private static string Setting(object? value) => value switch
    {
        null or IList { Count: 0 } => "",
        Object target => target == null || target.IsNeverSaved ? "" : target.Name,
        IList list => string.Join(',', list.Cast<object?>().Select(Setting)),
        string or ValueType => FormattableString.Invariant($"{value}"),
        _ => Settings(value),
    };

    /// <summary>Gives each item a name of its own: of several with the same name, the second one gets "#2" behind it, and so on.</summary>
    private static IEnumerable<(T, string)> Numbered<T>(IEnumerable<T> items, Func<T, string> nameOf) =>
        items.GroupBy(nameOf).SelectMany(alike => alike.Select((item, i) => (item, i == 0 ? alike.Key : $"{alike.Key}#{i + 1}")));

    private void NoteMembers(string place, object holder)
    {
        _values[place] = holder.GetType().Name;
        foreach (KeptMember member in KeptMembers.Of(holder.GetType())) Note($"{place}.{member.Name}", member.Get(holder));
    }

    private void Note(string place, object? value)
    {
        switch (value)
        {
            case null: _values[place] = "none"; break;
            case Object target: NoteReference(place, target); break;
            case string text: _values[place] = $"\"{text}\""; break;
            case IList list: NoteList(place, list); break;
            case float number: _values[place] = Rounded(number); break;
            case Vector2 v: _values[place] = Rounded(v.X, v.Y); break;
            case Vector3 v: _values[place] = Rounded(v.X, v.Y, v.Z); break;
            case Quaternion q: _values[place] = Rounded(q.X, q.Y, q.Z, q.W); break;
            case IConvertible or Vector4 or Color or Rect: _values[place] = FormattableString.Invariant($"{value}"); break;
            default: NoteMembers(place, value); break;
        }
    }

    private void NoteList(string place, IList list)
    {
        _values[place] = $"{list.Count} long";
        for (int i = 0; i < list.Count; i++) Note($"{place}[{i}]", list[i]);
    }

    private void NoteReference(string place, Object target)
    {
        if (target == null || target.IsNeverSaved) _values[place] = "none";
        else if (_places.TryGetValue(target, out string? known)) _values[place] = FirstTwinOf(target) ?? known;
        else if (Resources.PathOf(target) is { } path) _values[place] = $"{target} of the asset {path}";
        else if (target is SceneObject) _values[place] = "none"; // outside the trees, so a save drops it
        else NoteMembers(_places[target] = place, target); // an asset made at run time comes back as a copy
    }

    // Rounds numbers, because the last digits may change. Those of a rectangle do, whose sides are computed from each other. Adding 0 turns
    // −0 into 0.
    private static string Rounded(params float[] numbers) =>
        string.Join(", ", numbers.Select(number => (MathF.Round(number, DECIMALS) + 0).ToString(CultureInfo.InvariantCulture)));
}
