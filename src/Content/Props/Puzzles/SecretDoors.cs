using Content.Toys;
using static Content.Pictures.Cellar;

namespace Content.Puzzles;

/// <summary>
/// A pair of doors that opens only when a puzzle is solved. Behind the doors floats a bubble, out of which a child can take one surprise
/// after another.
/// </summary>
public static class SecretDoors
{
    private const float HINGE_X = 100; // pixels from the middle, to either side
    private const float OPEN_WIDTH_SHARE = 0.2f; // an open door is seen nearly from its edge, at this share of its width

    /// <summary>Adds the doors by the middle of their foot.</summary>
    /// <returns>
    /// The actions that open the two doors, and the one that lets the bubble grow. <see cref="CorvelleSecondPuzzleGame"/> executes them
    /// once the puzzle is solved, and then also lets fingers touch the bubble.
    /// </returns>
    public static (ActionTransform Left, ActionTransform Right, ActionTransform Bubble) AddSecretDoors(
        this Stage room, float x, float y)
    {
        Piece doorway = room.AddFurniture("Secret doors", x, y, shadowRadius: 130).Layers(SecretView);
        Piece bubble = doorway.AddSurpriseBubble(0, -150);
        bubble.Clickable.clickableCollider.IsEnabled = false;

        ActionTransform left = doorway.AddDoorWing(SecretDoorLeft, -HINGE_X);
        ActionTransform right = doorway.AddDoorWing(SecretDoorRight, HINGE_X);
        doorway.Layers(SecretFrame).WobblesWhenPressed(Sounds.Tap.Wood);
        return (left, right, Motions.Grow(bubble, factor: 1.1f, seconds: 0.4f));
    }

    /// <summary>Adds one of the two doors.</summary>
    /// <returns>The action that opens the door.</returns>
    private static ActionTransform AddDoorWing(this Piece doorway, Picture picture, float hingeX)
    {
        Piece door = doorway.AddGroup(picture.Value.Name, hingeX).Layers(picture);
        door.Pressed().Sounds(Sounds.Door.Locked);
        ActionTransform opening = Motions.Grow(door, factor: 1, seconds: 0.8f);
        ActionModuleTransformScale size = opening.m_transform.Scale;
        size.scaleType = ActionModule.ScaleType.FreeScale; // the door doesn't grow: only its width changes
        size.scale = new Vector3(OPEN_WIDTH_SHARE, 1, 1);
        return opening;
    }
}
