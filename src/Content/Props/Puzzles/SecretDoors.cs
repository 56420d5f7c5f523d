using Framework.Actions;
using static Content.Pictures.Cellar;

namespace Content.Puzzles;

/// <summary>Two doors that nobody can open by hand. Behind them floats a bubble, out of which a child takes one surprise after another.</summary>
public static class SecretDoors
{
    private const float HINGE = 100, OPEN_WIDTH = 0.2f; // pixels; of a leaf's width

    private static readonly Asset<GameObject>[] _surprises =
    [
        Surprise("Butterfly", Icons.Butterfly, Stuff.Paper, Sounds.Animal.Wings),
        Surprise("Parrot", Icons.Parrot, Stuff.Plush, Sounds.Animal.Bird),
        Surprise("Monster", Icons.AlienMonster, Stuff.Plush, Sounds.Toy.Squeak),
        Surprise("Trumpet", Icons.Trumpet, Stuff.LightMetal, Sounds.Play.Trumpet),
        Surprise("Star", Icons.GlowingStar, Stuff.Plastic, Sounds.Magic.Sparkle),
        Surprise("Dinosaur", Icons.Sauropod, Stuff.Plush, Sounds.Animal.Dinosaur),
    ];

    /// <returns>What opens each leaf, and the bubble, which takes fingers once its collider is on.</returns>
    public static (ActionTransform Left, ActionTransform Right, ActionTransform Bubble) AddSecretDoors(
        this Stage room, float x, float y)
    {
        Piece doorway = room.Stand("Secret doors", x, y, shadow: 130).Layers(SecretView);
        Piece bubble = doorway.Thing("Bubble", 0, -150), skin = bubble.Put(Pictures.Ui.Bubble).Scaled(0.9f);
        bubble.Put(Icons.WrappedGift, 0, 30).High(60);
        bubble.Dispenses(_surprises).Wobbles(skin).Puffs(Puff.Bubbles);
        bubble.Clickable.clickableCollider.IsEnabled = false;

        (ActionTransform left, ActionTransform right) =
            (doorway.AddLeaf(SecretDoorLeft, -HINGE), doorway.AddLeaf(SecretDoorRight, HINGE));
        doorway.Layers(SecretFrame).Answers(Sounds.Tap.Wood);
        return (left, right, Motions.Grow(bubble, 1.1f, seconds: 0.4f));
    }

    private static ActionTransform AddLeaf(this Piece doorway, Picture picture, float hinge)
    {
        Piece leaf = doorway.Thing(picture.Value.Name, hinge).Layers(picture);
        leaf.Pressed().Sounds(Sounds.Door.Locked);
        ActionTransform opening = Motions.Grow(leaf, 1, seconds: 0.8f);
        ActionModuleTransformScale width = opening.m_transform.Scale;
        (width.scaleType, width.scale) = (ActionModule.ScaleType.FreeScale, new Vector3(OPEN_WIDTH, 1, 1));
        return opening;
    }

    private static Asset<GameObject> Surprise(string name, Picture look, Stuff stuff, SoundAsset voice) =>
        Toy.Template($"Surprise {name.ToLowerInvariant()}", () =>
        {
            Toy toy = Toy.Loose(look, stuff, high: 66).Says(voice);
            toy.Tapped.Puffs(Puff.Sparkles, 0, -40);
            return toy;
        });
}
