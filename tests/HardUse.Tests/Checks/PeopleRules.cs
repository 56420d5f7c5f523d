using Framework.Extensions;

namespace HardUse.Tests;

/// <summary>
/// Checks everybody in a room that was saved. Whatever was done to them for a while must have ended: they have their own skin, hair and
/// size, and can be picked up.
/// </summary>
internal sealed class PeopleRules
{
    private const float TOLERANCE = 0.01f;

    private readonly Dictionary<string, Color> _skins = []; // of each person, by their name

    /// <summary>Remembers the skin of everybody in a room whom this object has not met before.</summary>
    public void Meet(Room room)
    {
        foreach (CharacterController person in PeopleIn(room)) _skins.TryAdd(NameOf(person), person.skinColor);
    }

    /// <summary>Returns a sentence for each thing that is wrong with somebody in the room.</summary>
    public IEnumerable<string> Broken(Room room)
    {
        Meet(room);
        foreach (CharacterController person in PeopleIn(room))
        {
            string name = NameOf(person);
            if (Vector4.Distance(person.skinColor.ToVector(), _skins[name].ToVector()) > TOLERANCE)
                yield return $"{name} has another skin.";
            if (FaultOfHair(person) is { } fault) yield return $"{name} {fault}";
            if (!HasOwnSize(person)) yield return $"{name} has another size.";
            if (person.GameObject.IsActiveInHierarchy && !IsHeld(person) && !CanBePickedUp(person))
                yield return $"{name} can't be picked up, sit down or come to rest any more.";
        }
    }

    /// <summary>Finds everybody who is saved with a room.</summary>
    private static IEnumerable<CharacterController> PeopleIn(Room room) =>
        room.SaveScene.GetComponents<CharacterController>(includeInactive: true)
            .Where(person => !person.GetComponentsAbove<Transform>(includeInactive: true).Exists(above => above.GameObject.IsNeverSaved));

    private static string NameOf(CharacterController person) => person.GetRequiredComponent<Shareable>().shareableTag!.Name;

    /// <returns>The end of a sentence about what is wrong, or null.</returns>
    private static string? FaultOfHair(CharacterController person)
    {
        if (person.FindOwn<CharacterHair>() is not { } hair) return "has lost all hair.";
        int heads = hair.Transform.Parent!.Children.Count(part => part.GetComponent<CharacterHair>() is not null);
        if (heads != 1) return $"has {heads} heads of hair.";
        if (person.FindOwn<CharacterFace>()!.visualData.hair != hair) return "has hair that no dye reaches.";

        // Hair must be hidden exactly while a hood or a scarf covers it, and flat only below a hat.
        bool isCovered = hair.GetComponent<HidingGroup>() is { } cover
            && cover.members.Exists(hood => hood != null && hood.GameObject.IsActiveSelf);
        if (hair.GameObject.IsActiveSelf == isCovered) return isCovered ? "has hair that shows through a scarf." : "is bald.";
        bool isFlat = hair.front!.Sprite != hair.normalSprite;
        bool hasHat = person.GetComponentsBelow<DraggableCharacterEffects>(includeInactive: true)
            .Exists(worn => worn.character == person);
        return isFlat && !hasHat ? "has flat hair without a hat." : null;
    }

    /// <summary>
    /// Returns whether somebody sits, lies or is carried. This looks for a socket above them, and not into its list: the hand of a visitor
    /// who is still out of sight doesn't list the baby yet.
    /// </summary>
    private static bool IsHeld(CharacterController person) => person.GetComponentAbove<Socket>(includeInactive: true) is not null;

    private static bool CanBePickedUp(CharacterController person) =>
        person.GetRequiredComponent<Draggable>() is { IsEnabled: true, kinematicWhenDown: true, draggableCollider.IsEnabled: true }
        && person.GetRequiredComponent<DraggableSocketHandler>().IsEnabled;

    private static bool HasOwnSize(CharacterController person)
    {
        Transform body = person.Transform.GetChild(0);
        bool isScaledByHolder = IsHeld(person); // a baby, for instance, is smaller on an arm
        return IsUnscaled(body) && (isScaledByHolder || IsUnscaled(person.Transform));
    }

    private static bool IsUnscaled(Transform part) => Vector3.Distance(part.LocalScale, Vector3.One) < TOLERANCE;
}
