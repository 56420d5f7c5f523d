using Content.Toys;
using static Content.Pictures.Plants;

namespace Content.Animals;

/// <summary>Garden birds and their perches: at a touch one flies to another that is free.</summary>
public static class Birds
{
    private const float TABLE_HEIGHT = 180;
    private const float LEANS = 10; // degrees
    private const float WING_BEAT = 0.08f; // seconds

    private static readonly Asset<GameObject> _robin = CuddlyToys.Light(Pictures.Plants.Robin, Sounds.Animal.Bird).Template("Robin");
    private static readonly Asset<GameObject> _titmouse =
        CuddlyToys.Light(Pictures.Plants.Titmouse, Sounds.Animal.Bird).Template("Titmouse");

    /// <summary>Adds a place for one bird, to a thing or a place.</summary>
    public static Piece Perch(this Piece furniture, float x, float y)
    {
        Piece perch = furniture.Thing("Perch", x, y);
        perch.Add<DataHolderBool>().values = [false];
        return perch;
    }

    /// <summary>A post with a roof and crumbs.</summary>
    public static Piece AddBirdTable(this Stage room, float x, float y)
    {
        Piece table = room.Stand("Bird table", x, y, shadow: 20);
        table.Put(PerchFeeder, 0, -TABLE_HEIGHT).Pressed().Swings(table, degrees: 3).Sounds(Sounds.Tap.Wood);
        table.Shelf(-44, 44, -TABLE_HEIGHT); // for whoever brings more
        return table.Perch(0, -TABLE_HEIGHT);
    }

    public static Piece AddBirdBath(this Stage room, float x, float y)
    {
        Piece bath = room.Stand("Bird bath", x, y, shadow: 40).Layers(BirdBath);
        bath.Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -100);
        bath.Shelf(-48, 48, -96).Bathes();
        return bath.Perch(0, -96);
    }

    /// <summary>A robin sits on the first perch and a titmouse on the second.</summary>
    public static void AddBirds(this Stage room, params Piece[] perches)
    {
        room.AddBird("Robin", _robin, perches, at: 0, Robin, RobinFlying1, RobinFlying2, RobinFlying3);
        room.AddBird("Titmouse", _titmouse, perches, at: 1, Titmouse, TitmouseFlying1, TitmouseFlying2, TitmouseFlying3);
    }

    private static void AddBird(
        this Stage room, string name, Asset<GameObject> toy, Piece[] perches, int at, Picture sitting, params Picture[] flying)
    {
        Piece flight = room.Thing($"{name}'s flight").AtDepth(Board.HEIGHT);
        Piece bird = perches[at].Thing(name);
        perches[at].GameObject.GetRequiredComponent<DataHolderBool>().values = [true];
        Piece body = bird.Thing("Body");
        Piece perched = body.Put(sitting);
        Piece wings = body.Put(flying[0]);
        perched.Eats();
        bird.TouchArea(0, -32, 110, 90).Pressed().Sounds(Sounds.Animal.Bird).Puffs(Puff.Leaves, 0, -20);
        bird.ComesAlong(toy);

        BirdPlaceToPlace habits = flight.Add<BirdPlaceToPlace>();
        habits.places = [.. perches.Select(perch => perch.Transform)];
        habits.clickable = bird.Clickable;
        habits.curve = AnimationCurve.EaseInOut(0, 0, 1, 1);
        habits.birdSound = Sounds.Animal.Wings;
        // It is found where it was left.
        habits.multipleBirds = true;
        habits.startOnAwake = false;

        Switch inTheAir = bird.Switch().Hides(perched).Shows(wings).Flickers(wings, WING_BEAT, flying);
        habits.onFlyingStarted.Wire(inTheAir.State.Execute);
        ActionTransform lean = Motions.Turn(flight.Thing("Leaning"), LEANS, WING_BEAT, EaseType.EaseInOut);
        lean.target = body.Transform;
        habits.onFlyingEnd.Wire(inTheAir.State.Revert, lean.Revert);
    }
}
