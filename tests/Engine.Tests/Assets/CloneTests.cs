using System.Reflection;

namespace Engine.Tests;

/// <summary>Changes every property of every component of the engine, and looks whether a clone has the change.</summary>
public class CloneTests : GameTest
{
    // Properties that a clone doesn't take over: where a component is, how it moves just now, and what is set anew after each load.
    private static readonly string[] _ownState =
    [
        "RectTransform.SiblingIndex", "Rigidbody2D.AngularVelocity", "Rigidbody2D.Velocity", "ScrollView.Velocity",
        "SortingGroup.IgnoresOuterGroup", "SortingGroup.ShowsOnlyInMasks", "Transform.SiblingIndex",
    ];

    [Fact]
    public void A_clone_of_any_of_our_components_has_its_settings()
    {
        IEnumerable<Type> components = typeof(Component).Assembly.GetExportedTypes()
            .Where(type => type.IsAssignableTo(typeof(Component)) && !type.IsAbstract);

        IEnumerable<string> lost = components.SelectMany(type => type.GetProperties()
            .Where(property => property.SetMethod is { IsPublic: true, IsStatic: false })
            .Where(property => property.DeclaringType != typeof(Object) && property.Name != nameof(Component.Name))
            .Where(property => IsLostInClone(type, property))
            .Select(property => $"{type.Name}.{property.Name}"));

        Assert.Equal(_ownState, lost.Order());
    }

    private static bool IsLostInClone(Type type, PropertyInfo setting)
    {
        Component source = new GameObject("source") { IsActiveSelf = false }.AddComponent(type);
        if (OtherValueThan(setting.GetValue(source)) is not { } value) return false;
        setting.SetValue(source, value);
        return !Equals(setting.GetValue(source), setting.GetValue(Object.Clone(source)));
    }

    /// <summary>Returns a value of the same type, or null if this test knows none.</summary>
    private static object? OtherValueThan(object? value) => value switch
    {
        bool flag => !flag,
        int whole => whole + 1,
        float number => float.IsFinite(number) && number != 0 ? number / 2 : 0.5f,
        string text => text + "x",
        Vector2 vector => vector + Vector2.One,
        Color => Color.Cyan,
        Enum choice => Enum.GetValues(choice.GetType()).Cast<Enum>().FirstOrDefault(other => !other.Equals(choice)),
        _ => null,
    };
}
