using System.Reflection;

namespace Engine;

/// <summary>
/// Finds the pictures that components show or hold ready: those of the sprites, textures and materials in their saved fields,
/// alone, in lists or in nested records, and those in their animators' clips. Very large ones that are switched off or faded out,
/// such as the night sky by day, are left out: they are few, each is painted within a frame, and most are never shown.
/// </summary>
internal sealed class PictureSearch
{
    private const int VERY_LARGE_PIXELS = 400 * 400;

    private static readonly Dictionary<Type, FieldInfo[]> _pictureFields = [];

    private readonly Dictionary<LazyPicture, PictureUse> _found = [];
    private readonly HashSet<object> _visited = new(ReferenceEqualityComparer.Instance);
    private Component _holder = null!;
    private int _tooLargePixels;

    public static Dictionary<LazyPicture, PictureUse> InLoadedScenes()
    {
        using var all = new PooledList<Component>();
        return In(Scenes.FindComponents(all.List, includeInactive: true));
    }

    public static Dictionary<LazyPicture, PictureUse> Below(GameObject root) =>
        In(root.GetComponentsBelow<Component>(includeInactive: true));

    /// <summary>The saved fields of a type that may lead to a picture.</summary>
    internal static FieldInfo[] PictureFieldsOf(Type type)
    {
        if (_pictureFields.TryGetValue(type, out FieldInfo[]? fields)) return fields;
        _pictureFields[type] = []; // a record may hold its own kind
        return _pictureFields[type] = Array.FindAll(SavedFields.Of(type), field => MayLeadToPicture(field.FieldType));
    }

    private static Dictionary<LazyPicture, PictureUse> In(List<Component> components)
    {
        var search = new PictureSearch();
        foreach (Component component in components) search.VisitHolder(component);
        return search._found;
    }

    // What outlasts the rooms, as the loading screen does, would have to be painted again and again.
    private static int TooLargePixels(Component component) =>
        IsHidden(component) && component.GameObject.Scene != Scenes.Persistent ? VERY_LARGE_PIXELS : int.MaxValue;

    private static bool IsHidden(Component component) => !component.GameObject.IsActiveInHierarchy ||
        component is SpriteRenderer { IsEnabled: false } or SpriteRenderer { Color.A: 0 };

    private static bool MayLeadToPicture(Type type)
    {
        type = SavedFields.ElementTypeOf(type) ?? type;
        if (!type.IsAssignableTo(typeof(Object))) return !SavedFields.IsPlainValue(type) && PictureFieldsOf(type).Length > 0;
        return type == typeof(Sprite) || type == typeof(AnimatorController) ||
            type.IsAssignableTo(typeof(Texture)) || type.IsAssignableTo(typeof(Material));
    }

    private void VisitHolder(Component component)
    {
        FieldInfo[] fields = component.Kind.PictureFields;
        if (fields.Length == 0) return;

        _tooLargePixels = TooLargePixels(component);
        _holder = component;
        if (_visited.Count > 0) _visited.Clear();
        VisitFields(component, fields);
    }

    private void VisitFields(object holder, FieldInfo[] fields)
    {
        foreach (FieldInfo field in fields) Visit(field.GetValue(holder));
    }

    private void Visit(object? value)
    {
        switch (value)
        {
            case Sprite sprite:
                Visit(sprite.Texture);
                break;
            case Texture texture:
                bool isTaken = texture.Width * texture.Height < _tooLargePixels;
                if (isTaken && texture.LazyPicture is { IsPaintedAhead: true } picture) UseOf(picture).Add(_holder);
                break;
            case Material material:
                Visit(material.MainTexture);
                break;
            case AnimatorController controller:
                foreach (Sprite shown in controller.Sprites) Visit(shown);
                break;
            case IList list:
                foreach (object? element in list) Visit(element);
                break;
            case not null when _visited.Add(value):
                VisitFields(value, PictureFieldsOf(value.GetType()));
                break;
        }
    }

    private PictureUse UseOf(LazyPicture picture)
    {
        if (!_found.TryGetValue(picture, out PictureUse? use)) _found[picture] = use = new PictureUse(picture);
        return use;
    }
}
