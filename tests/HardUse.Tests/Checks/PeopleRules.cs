using Framework.Extensions;

namespace HardUse.Tests;

/// <summary>
/// What must hold of everybody once a room was saved: whatever was done to them for a while has ended, and they are as they were.
/// </summary>
internal sealed class PeopleRules
{
    private const float TOLERANCE = 0.01f;

    private readonly Dictionary<string, Color> _skins = [];

    /// <summary>Remembers who is in a room, as they are when they are first seen.</summary>
    public void Meet(Room room)
    {
        foreach (CharacterController person in PeopleIn(room)) _skins.TryAdd(NameOf(person), person.skinColor);
    }

    public IEnumerable<string> Broken(Room room)
    {
        Meet(room);
        foreach (CharacterController person in PeopleIn(room))
        {
            string name = NameOf(person);
            if (Vector4.Distance(person.skinColor.ToVector(), _skins[name].ToVector()) > TOLERANCE)
                yield return $"{name} has another skin.";
            if (FaultOfHair(person) is { } fault) yield return $"{name} {fault}";
            if (!HasOwnSize(person.Transform.GetChild(0)) || (!IsHeld(person) && !HasOwnSize(person.Transform)))
                yield return $"{name} has another size.";
            if (person.GameObject.IsActiveInHierarchy && !IsHeld(person) && !IsFree(person))
                yield return $"{name} can't be picked up, sit down or come to rest any more.";
        }
    }

    private static IEnumerable<CharacterController> PeopleIn(Room room) =>
        room.SaveScene.GetComponents<CharacterController>(includeInactive: true)
            .Where(person => !person.GetComponentsAbove<Transform>(includeInactive: true).Exists(above => above.GameObject.IsNeverSaved));

    private static string NameOf(CharacterController person) => person.GetRequiredComponent<Shareable>().shareableTag!.Name;

    private static string? FaultOfHair(CharacterController person)
    {
        if (person.FindOwn<CharacterHair>() is not { } hair) return "has lost all hair.";
        int heads = hair.Transform.Parent!.Children.Count(part => part.GetComponent<CharacterHair>() is not null);
        if (heads != 1) return $"has {heads} heads of hair.";
        if (person.FindOwn<CharacterFace>()!.visualData.hair != hair) return "has hair that no dye reaches.";
        bool isCovered = hair.GetComponent<HidingGroup>() is { } cover
            && cover.members.Exists(hood => hood != null && hood.GameObject.IsActiveSelf);
        if (hair.GameObject.IsActiveSelf == isCovered) return isCovered ? "has hair that shows through a scarf." : "is bald.";
        bool isFlat = hair.front!.Sprite != hair.normalSprite;
        bool hasHat = person.GetComponentsBelow<DraggableCharacterEffects>(includeInactive: true)
            .Exists(worn => worn.character == person);
        return isFlat && !hasHat ? "has flat hair without a hat." : null;
    }

    // A baby is smaller on an arm, also on that of a visitor who is still out of sight, and whose hand doesn't count it yet.
    private static bool IsHeld(CharacterController person) => person.GetComponentAbove<Socket>(includeInactive: true) is not null;

    private static bool IsFree(CharacterController person) =>
        person.GetRequiredComponent<Draggable>() is { IsEnabled: true, kinematicWhenDown: true, draggableCollider.IsEnabled: true }
        && person.GetRequiredComponent<DraggableSocketHandler>().IsEnabled;

    private static bool HasOwnSize(Transform body) => Vector3.Distance(body.LocalScale, Vector3.One) < TOLERANCE;
}
