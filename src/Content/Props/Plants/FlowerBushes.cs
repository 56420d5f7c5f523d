using static Content.Pictures.Plants;

namespace Content.Plants;

/// <summary>Bushes on which a flower springs up wherever they are tapped. The flowers can be picked.</summary>
public static class FlowerBushes
{
    private const float BUD_SCALE = 0.15f; // a new flower's share of its full size, to which the bush lets it grow
    private const float FLOWER_SPACING = 0.24f; // units from a grown flower within which no other springs up

    private static readonly Asset<GameObject> _flower = Toy.Template("Bush flower", NewFlower);

    public static void AddFlowerBush(this Stage room, float x, float y)
    {
        Piece bush = room.AddFurniture("Flower bush", x, y, shadowRadius: 110);
        bush.Put(FlowerBush);
        bush.TouchArea(0, -66, width: 200, height: 120).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle);
        Talloway1FlowerBush flowering = bush.Add<Talloway1FlowerBush>();
        flowering.flowerToGenerate = _flower.Value;
        flowering.sound = Sounds.Tap.Pop;
    }

    private static Toy NewFlower()
    {
        Toy flower = Toy.FromPicture(BushFlowerPink, Stuff.Plant).VanishesLater();
        flower.Transform.LocalScale = new Vector2(BUD_SCALE).WithZ(1);
        CircleCollider2D spacer = flower.Root.Add<CircleCollider2D>(); // keeps other flowers away
        spacer.IsTrigger = true;
        spacer.Radius = FLOWER_SPACING;

        // Each flower takes one of these colours by chance, and keeps it.
        ActionSpriteAnimator colours =
            flower.Root.AddStepAnimation(flower.FirstPicture, BushFlowerPink, BushFlowerYellow, BushFlowerBlue, BushFlowerWhite);
        colours.random = true;
        colours.lastCommand = ActionBaseAnimator.LastCommand.Execute; // changes the colour as soon as the flower wakes
        colours.animationChange.WireSet(() => colours.IsEnabled, false); // after that one change, there are no more
        return flower;
    }
}
