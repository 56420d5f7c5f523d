using System.Globalization;

namespace Engine;

/// <summary>
/// How a template's text names objects: "#3" is that object of the template, "#3.1" a component of it. All else is an asset.
/// </summary>
/// <param name="nameAsset">Names an asset; empty for one that the text cannot refer to.</param>
internal sealed class TemplateNames(
    List<GameObject> objects, Func<Object, string> nameAsset, Func<string, Object?> findAsset) : IObjectNames
{
    private const char INSIDE = '#';

    public string NameOf(Object target)
    {
        if (target is not SceneObject { Owner: var owner }) return nameAsset(target);
        int place = objects.IndexOf(owner);
        if (place < 0) return "";
        string name = INSIDE + place.ToString(CultureInfo.InvariantCulture);
        return target is Component component ? $"{name}.{owner.Components.IndexOf(component)}" : name;
    }

    public Object Find(string name, Type declared)
    {
        Object? found = name[0] == INSIDE ? FindInside(name[1..].Split('.')) : FindOutside(name, declared);
        return declared.IsInstanceOfType(found) ? found! : throw new FormatException($"There is no {declared.Name} '{name}'.");
    }

    private static int Number(string digits) =>
        int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : -1;

    // A field that takes anything, as the target of an event does, gets nothing from outside.
    private Object? FindOutside(string name, Type declared) => declared == typeof(Object) ? null : findAsset(name);

    private Object? FindInside(string[] place)
    {
        GameObject? owner = objects.ElementAtOrDefault(Number(place[0]));
        return place.Length == 1 ? owner : owner?.Components.ElementAtOrDefault(Number(place[1]));
    }
}
