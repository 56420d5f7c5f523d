using static Content.Pictures.Plants;

namespace Content.Plants;

/// <summary>A bush that flowers where it is tapped. Its flowers can be picked.</summary>
public static class FlowerBushes
{
    private const float BUD = 0.15f; // of its size
    private const float ROOM = 0.24f; // units about a flower

    private static readonly Asset<GameObject> _flower = Toy.Template("Bush flower", () =>
    {
        Toy flower = Toy.Loose(BushFlowerPink, Stuff.Plant).VanishesLater();
        flower.Transform.LocalScale = new Vector2(BUD).WithZ(1);
        CircleCollider2D circle = flower.Root.Add<CircleCollider2D>();
        circle.IsTrigger = true;
        circle.Radius = ROOM;

        // Each is of one of these colours, by chance.
        ActionSpriteAnimator colours =
            flower.Root.FlipBook(flower.FirstPicture, BushFlowerPink, BushFlowerYellow, BushFlowerBlue, BushFlowerWhite);
        colours.random = true;
        colours.lastCommand = ActionBaseAnimator.LastCommand.Execute;
        colours.animationChange.WireSet(() => colours.IsEnabled, false); // or it would draw another at every visit
        return flower;
    });

    public static void AddFlowerBush(this Stage room, float x, float y)
    {
        Piece bush = room.Stand("Flower bush", x, y, shadow: 110);
        bush.Put(FlowerBush);
        bush.TouchArea(0, -66, 200, 120).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle);
        Talloway1FlowerBush habits = bush.Add<Talloway1FlowerBush>();
        habits.flowerToGenerate = _flower.Value;
        habits.sound = Sounds.Tap.Pop;
    }
}
