using System.Globalization;

namespace Engine;

/// <summary>
/// Names the objects to which a template's text refers. Inside the template, "#3" is the object at index 3, and "#3.1" is the component at
/// index 1 of that object. All other names stand for assets.
/// </summary>
/// <param name="objects">The objects of the template, in the order of the text.</param>
/// <param name="nameAsset">Returns the name of an asset, or an empty text if the template can't refer to it.</param>
/// <param name="findAsset">Returns the asset with a name, or null.</param>
internal sealed class TemplateNames(
    List<GameObject> objects, Func<Object, string> nameAsset, Func<string, Object?> findAsset) : IObjectNames
{
    private const char INSIDE_MARK = '#';

    public string NameOf(Object target)
    {
        if (target is not SceneObject { Owner: var owner }) return nameAsset(target);
        int objectIndex = objects.IndexOf(owner);
        if (objectIndex < 0) return ""; // the object lies outside the template
        string name = INSIDE_MARK + objectIndex.ToString(CultureInfo.InvariantCulture);
        return target is Component component ? $"{name}.{owner.Components.IndexOf(component)}" : name;
    }

    public Object Find(string name, Type declared)
    {
        Object? found = name[0] == INSIDE_MARK ? FindInside(name[1..].Split('.')) : FindAsset(name, declared);
        return declared.IsInstanceOfType(found) ? found! : throw new FormatException($"There is no {declared.Name} '{name}'.");
    }

    private static int ParseIndex(string digits) =>
        int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out int index) ? index : -1;

    // A field of type Object, such as the target of an event, can refer to anything. It gets no assets, so that a template can't call
    // methods of anything outside itself.
    private Object? FindAsset(string name, Type declared) => declared == typeof(Object) ? null : findAsset(name);

    /// <param name="indexes">The index of the object, and that of its component if one is meant.</param>
    private Object? FindInside(string[] indexes)
    {
        GameObject? owner = objects.ElementAtOrDefault(ParseIndex(indexes[0]));
        return indexes.Length == 1 ? owner : owner?.Components.ElementAtOrDefault(ParseIndex(indexes[1]));
    }
}
