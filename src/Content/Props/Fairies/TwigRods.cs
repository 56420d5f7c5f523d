using Content.Toys;
using static Content.Pictures.FairyGarden;
using static Content.Pictures.Harbour;

namespace Content.Fairies;

/// <summary>A fishing rod of a twig. A touch casts it; when its bell rings, another pulls out a fish.</summary>
public static class TwigRods
{
    private const float BITES_FOR = 3; // seconds
    private const float SPLASHES = 0.2f; // seconds
    private const float GRIP = 70; // pixels to either side, where a finger finds it

    private static readonly Asset<GameObject>[] _catch =
    [
        Catch("goldfish", FishGoldfish), Catch("clownfish", FishClownfish), Catch("tang", FishTang), Catch("puffer", FishPuffer),
        Catch("angelfish", FishAngelfish),
        CuddlyToys.Frog.Template("Fish from the pond: a frog"),
    ];

    /// <summary>Adds one whose float lies 180 pixels to the left.</summary>
    public static void AddTwigRod(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Twig rod", x, y, shadow: 30).Layers(RodStand);
        Piece rod = stand.Thing("Rod", 10, -50);
        room.Ground.KeepClearBehind(stand, Board.Units(GRIP));
        Piece pulled = rod.Put(TwigRodUp);
        Piece cast = rod.Thing("Cast");
        Piece calm = cast.Thing("Calm");
        Piece bitten = cast.Thing("Bitten");
        calm.Layers(TwigRodCast).Put(Pictures.FairyGarden.RodFloat, -184, 40);
        bitten.Put(TwigRodBent);
        Piece splash = bitten.Put(RodBite1, -184, 40);
        Piece bell = bitten.Put(RodBell1, -68, -88);
        Piece hook = rod.Thing("Hook", -104, -58);

        Switch inWater = rod.Switch().Hides(pulled).Shows(cast);
        Switch bite = rod.Switch().Hides(calm).Shows(bitten).Flickers(splash, SPLASHES, RodBite1, RodBite2)
            .Flickers(bell, SPLASHES / 2, RodBell1, RodBell2);
        bite.Lasts(BITES_FOR);
        bite.TurnedOn.Sounds(Sounds.FairyGarden.Bite).Puffs(Puff.Drops, -184, 40);
        inWater.TurnedOn.Sounds(Sounds.Fishing.Cast).After(0.3f).Puffs(Puff.Drops, -184, 40);
        inWater.TurnedOff.Sounds(Sounds.Fishing.Reel).Puffs(Puff.Drops, -100, 0);

        Holder caught = new Holder(hook, new Rect(), SocketTagValues.SHELF).Swapping()
            .Snapping(Snap.AlignToSocket, Snap.AlignToSocket);
        caught.Socket.receiveData.percentX = 0.5f;
        caught.Socket.receiveData.percentY = 0.9f;
        Socket hanging = caught.Socket;
        inWater.TurnedOn.Event.WireCall(() => hanging.TryToRemoveAll(drop: true, supressErrors: true)); // what still hung there

        rod.TouchArea(-10, -80, 2 * GRIP, 170).Pressed().CountsAsTap();
        SimpleSpawner pond = rod.Add<SimpleSpawner>();
        pond.items = [.. _catch.Select(fish => fish.Value)];
        pond.spawnTransforms = [hook.Transform];
        pond.spawnTimeLimit = 0;
        pond.onlySpawnInEmptyTransforms = false;
        pond.beginFallAfter = false;
        pond.destroyAfterSeconds = Supplies.COPIES_LAST;

        CorvelleTwoFishingRod habits = rod.Add<CorvelleTwoFishingRod>();
        habits.click = rod.Clickable;
        habits.FishSocket = hanging;
        habits.actionsReactions = [inWater.State];
        habits.CatchNotification = bite.State;
    }

    private static Asset<GameObject> Catch(string name, Picture look) => Toy.Template($"Fish from the pond: {name}", () =>
    {
        Toy fish = Toy.Loose(look, Stuff.Plush).Says(Sounds.Water.Bubbles);
        fish.Tapped.Hops(height: 30).Puffs(Puff.Drops);
        return fish;
    });
}
