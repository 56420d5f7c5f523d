using System.Reflection;

namespace Engine;

/// <summary>
/// Finds the pictures that components show or may show later, so that they can be painted before they are seen. It looks through the
/// saved fields of each component for sprites, textures, materials and animators, also in lists and in nested records.
/// </summary>
/// <remarks>
/// Pictures that are both very large and hidden, such as the night sky by day, are left out. Most of them are never shown. One that is
/// shown after all is painted then, which costs one slow frame.
/// </remarks>
internal sealed class PictureSearch
{
    private const int VERY_LARGE_PIXELS = 400 * 400;
    private const int NO_LIMIT = int.MaxValue;

    private static readonly Dictionary<Type, FieldInfo[]> _pictureFields = [];

    private readonly Dictionary<LazyPicture, PictureUse> _found = [];

    // For the component that is being searched.
    private Component _holder = null!;
    private int _pixelLimit; // its pictures are left out from this number of pixels on
    private readonly HashSet<object> _visited = new(ReferenceEqualityComparer.Instance); // those of its records that were searched

    public static Dictionary<LazyPicture, PictureUse> InLoadedScenes()
    {
        using var all = new PooledList<Component>();
        return In(Scenes.FindComponents(all.List, includeInactive: true));
    }

    /// <summary>Finds the pictures of an object and of all objects below it.</summary>
    public static Dictionary<LazyPicture, PictureUse> Below(GameObject root) =>
        In(root.GetComponentsBelow<Component>(includeInactive: true));

    /// <summary>Returns the saved fields of a type that hold pictures, or records in which there may be some.</summary>
    internal static FieldInfo[] PictureFieldsOf(Type type)
    {
        if (_pictureFields.TryGetValue(type, out FieldInfo[]? fields)) return fields;

        // This entry ends the search if a record leads back to its own type, such as an A that holds a B that holds an A. While A is being
        // looked through, it counts as a type without pictures, and so B is listed without its field of type A. A picture behind that field
        // may then be painted only when it is first seen.
        _pictureFields[type] = [];
        fields = Array.FindAll(SavedFields.Of(type), field => MayLeadToPicture(field.FieldType));
        _pictureFields[type] = fields;
        return fields;
    }

    private static Dictionary<LazyPicture, PictureUse> In(List<Component> components)
    {
        var search = new PictureSearch();
        foreach (Component component in components) search.Search(component);
        return search._found;
    }

    /// <summary>Returns the number of pixels from which on a component's pictures are left out.</summary>
    private static int PixelLimitOf(Component component)
    {
        if (!IsHidden(component)) return NO_LIMIT;

        // Persistent objects, such as the loading screen, are never left out: their pictures would be freed at each change of the scene,
        // and painted again and again.
        return component.GameObject.Scene == Scenes.Persistent ? NO_LIMIT : VERY_LARGE_PIXELS;
    }

    private static bool IsHidden(Component component) => !component.GameObject.IsActiveInHierarchy ||
        component is SpriteRenderer { IsEnabled: false } or SpriteRenderer { Color.A: 0 };

    private static bool MayLeadToPicture(Type type)
    {
        type = SavedFields.ElementTypeOf(type) ?? type;
        if (type.IsAssignableTo(typeof(Object)))
        {
            return type == typeof(Sprite) || type == typeof(AnimatorController) ||
                type.IsAssignableTo(typeof(Texture)) || type.IsAssignableTo(typeof(Material));
        }

        bool isRecord = !SavedFields.IsPlainValue(type);
        return isRecord && PictureFieldsOf(type).Length > 0;
    }

    private void Search(Component component)
    {
        FieldInfo[] fields = component.Kind.PictureFields; // what PictureFieldsOf returns for the component's type, but found faster
        if (fields.Length == 0) return;

        _holder = component;
        _pixelLimit = PixelLimitOf(component);
        _visited.Clear();
        VisitFields(component, fields);
    }

    private void VisitFields(object owner, FieldInfo[] fields)
    {
        foreach (FieldInfo field in fields) Visit(field.GetValue(owner));
    }

    private void Visit(object? value)
    {
        switch (value)
        {
            case Sprite sprite:
                Visit(sprite.Texture);
                break;
            case Texture texture:
                AddPictureOf(texture);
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
            case not null when _visited.Add(value): // a record, which may refer back to itself
                VisitFields(value, PictureFieldsOf(value.GetType()));
                break;
        }
    }

    private void AddPictureOf(Texture texture)
    {
        if (texture.Width * texture.Height >= _pixelLimit) return;
        if (texture.LazyPicture is not { IsPaintedAhead: true } picture) return;
        if (!_found.TryGetValue(picture, out PictureUse? use))
        {
            use = new PictureUse(picture);
            _found[picture] = use;
        }

        use.Add(_holder);
    }
}
