using Content.Toys;
using static Content.Pictures.Cellar;

namespace Content.Puzzles;

/// <summary>
/// Two doors that nobody can open by hand. Behind them floats a bubble, out of which a child takes one surprise after another.
/// </summary>
public static class SecretDoors
{
    private const float HINGE = 100; // pixels
    private const float OPEN_WIDTH = 0.2f; // of a leaf's width

    /// <returns>What opens each leaf, and the bubble, which takes fingers once its collider is on.</returns>
    public static (ActionTransform Left, ActionTransform Right, ActionTransform Bubble) AddSecretDoors(
        this Stage room, float x, float y)
    {
        Piece doorway = room.Stand("Secret doors", x, y, shadow: 130).Layers(SecretView);
        Piece bubble = doorway.AddSurpriseBubble(0, -150);
        bubble.Clickable.clickableCollider.IsEnabled = false;

        ActionTransform left = doorway.AddLeaf(SecretDoorLeft, -HINGE);
        ActionTransform right = doorway.AddLeaf(SecretDoorRight, HINGE);
        doorway.Layers(SecretFrame).Answers(Sounds.Tap.Wood);
        return (left, right, Motions.Grow(bubble, 1.1f, seconds: 0.4f));
    }

    private static ActionTransform AddLeaf(this Piece doorway, Picture picture, float hinge)
    {
        Piece leaf = doorway.Thing(picture.Value.Name, hinge).Layers(picture);
        leaf.Pressed().Sounds(Sounds.Door.Locked);
        ActionTransform opening = Motions.Grow(leaf, 1, seconds: 0.8f);
        ActionModuleTransformScale width = opening.m_transform.Scale;
        width.scaleType = ActionModule.ScaleType.FreeScale;
        width.scale = new Vector3(OPEN_WIDTH, 1, 1);
        return opening;
    }
}
