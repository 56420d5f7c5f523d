using Framework.Extensions;

namespace Framework.Custom;

/// <summary>What is common to all that tingles.</summary>
internal static class Charged
{
    /// <summary>Those who stand on it, but not the babies on their arms.</summary>
    public static List<CharacterController> PeopleOn(this Prop ground) =>
        [.. ground.Transform.Children.Select(child => child.GetComponent<CharacterController>()).OfType<CharacterController>()
            .Where(person => person.GameObject.IsActiveInHierarchy)];
}
