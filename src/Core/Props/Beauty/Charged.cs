using Framework.Extensions;

namespace Framework.Custom;

/// <summary>What is common to all that tingles.</summary>
internal static class Charged
{
    /// <summary>Those who stand on it, but not the babies on their arms.</summary>
    public static List<CharacterController> PeopleOn(this Prop ground) =>
        [.. ground.Transform.Children.Select(child => child.GetComponent<CharacterController>()).OfType<CharacterController>()
            .Where(person => person.GameObject.IsActiveInHierarchy)];

    /// <summary>The room is still being laid out, and those who fall in it have yet to begin: what changes them must wait.</summary>
    public static bool IsRoomLoading => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: true };
}
