using Content.Toys;
using static Content.Pictures.Plants;

namespace Content.Animals;

/// <summary>Garden birds, and the perches on which they sit. At a touch, a bird flies to another free perch.</summary>
public static class Birds
{
    private const float TABLE_HEIGHT = 180; // pixels
    private const float BATH_HEIGHT = 96; // pixels
    private const float LEANING_ANGLE = 10; // degrees: how far a flying bird leans
    private const float WING_BEAT_SECONDS = 0.08f;

    // The toys into which the birds turn when a finger takes them along.
    private static readonly Asset<GameObject> _robin = CuddlyToys.LightAnimal(Pictures.Plants.Robin, Sounds.Animal.Bird).Template("Robin");
    private static readonly Asset<GameObject> _titmouse =
        CuddlyToys.LightAnimal(Pictures.Plants.Titmouse, Sounds.Animal.Bird).Template("Titmouse");

    /// <summary>Adds a perch for one bird. The position is that of the bird's feet.</summary>
    /// <param name="furniture">What the perch belongs to. It may also be the whole place.</param>
    public static Piece Perch(this Piece furniture, float x, float y)
    {
        Piece perch = furniture.AddGroup("Perch", x, y);
        perch.Add<DataHolderBool>().values = [false]; // tells BirdPlaceToPlace whether a bird sits there
        return perch;
    }

    /// <summary>Adds a table for birds, which is a post with a roof and crumbs.</summary>
    /// <returns>The perch on the table.</returns>
    public static Piece AddBirdTable(this Stage room, float x, float y)
    {
        Piece table = room.AddFurniture("Bird table", x, y, shadowRadius: 20);
        table.Put(PerchFeeder, 0, -TABLE_HEIGHT).Pressed().Swings(table, degrees: 3).Sounds(Sounds.Tap.Wood);
        table.AddShelf(left: -44, right: 44, y: -TABLE_HEIGHT); // a child can bring more food
        return table.Perch(0, -TABLE_HEIGHT);
    }

    /// <summary>Adds a basin of water on a pedestal.</summary>
    /// <returns>The perch on the basin.</returns>
    public static Piece AddBirdBath(this Stage room, float x, float y)
    {
        Piece bath = room.AddFurniture("Bird bath", x, y, shadowRadius: 40).Layers(BirdBath);
        bath.Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -100);
        bath.AddShelf(left: -48, right: 48, y: -BATH_HEIGHT).FilledWithWater();
        return bath.Perch(0, -BATH_HEIGHT);
    }

    /// <summary>Adds a robin on the first perch, and a titmouse on the second.</summary>
    /// <param name="perches">All perches between which the two fly. With only two, both birds would stay where they are.</param>
    public static void AddBirds(this Stage room, params Piece[] perches)
    {
        room.AddBird("Robin", _robin, perches, perchIndex: 0, Robin, RobinFlying1, RobinFlying2, RobinFlying3);
        room.AddBird("Titmouse", _titmouse, perches, perchIndex: 1, Titmouse, TitmouseFlying1, TitmouseFlying2, TitmouseFlying3);
    }

    private static void AddBird(
        this Stage room, string name, Asset<GameObject> toy, Piece[] perches, int perchIndex, Picture sitting, params Picture[] flying)
    {
        // While the bird flies, BirdPlaceToPlace makes it a child of this group, which is drawn in front of everybody.
        Piece flight = room.AddGroup($"{name}'s flight").DrawnAsIfAtY(Board.HEIGHT);

        Piece perch = perches[perchIndex];
        Piece bird = perch.AddGroup(name);
        perch.GameObject.GetRequiredComponent<DataHolderBool>().values = [true]; // a bird sits there
        Piece body = bird.AddGroup("Body");
        Piece perched = body.Put(sitting);
        Piece wings = body.Put(flying[0]);
        perched.Eats();
        bird.TouchArea(0, -32, width: 110, height: 90).Pressed().Sounds(Sounds.Animal.Bird).Puffs(Puff.Leaves, 0, -20);
        bird.CanBePulledOut(toy); // with a finger that pulls at the bird

        BirdPlaceToPlace movement = flight.Add<BirdPlaceToPlace>();
        movement.places = [.. perches.Select(perch => perch.Transform)];
        movement.clickable = bird.Clickable;
        movement.curve = AnimationCurve.EaseInOut(0, 0, 1, 1);
        movement.birdSound = Sounds.Animal.Wings;
        movement.multipleBirds = true; // no bird flies to a perch that is taken
        movement.startOnAwake = false; // at each visit, the bird sits where it was left

        Switch isFlying = bird.AddSwitch().Hides(perched).Shows(wings).Animates(wings, WING_BEAT_SECONDS, flying);

        // BirdPlaceToPlace finds this movement below its own object, and executes it as the bird sets off. But when the bird lands, it only
        // stops the movement. So the event below has to turn the body back.
        ActionTransform leaning = Motions.Turn(flight.AddGroup("Leaning"), LEANING_ANGLE, WING_BEAT_SECONDS, EaseType.EaseInOut);
        leaning.target = body.Transform;
        movement.onFlyingStarted.Wire(isFlying.State.Execute);
        movement.onFlyingEnd.Wire(isFlying.State.Revert, leaning.Revert);
    }
}
