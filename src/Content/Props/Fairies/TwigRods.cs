using Content.Toys;
using static Content.Pictures.FairyGarden;
using static Content.Pictures.Harbour;

namespace Content.Fairies;

/// <summary>
/// A fishing rod made of a twig. A touch casts it. When a fish bites, a bell on the rod rings for some seconds, and another touch then
/// pulls out the fish, which is a toy.
/// </summary>
public static class TwigRods
{
    private const float SPLASH_FRAME_SECONDS = 0.2f;
    private const float TOUCH_HALF_WIDTH = 70; // pixels: half the width of the area that takes touches

    // Where the bobber lies in the water, in pixels from the grip of the rod.
    private const float BOBBER_X = -184;
    private const float BOBBER_Y = 40;

    /// <summary>What can hang from the hook: five fish and a frog.</summary>
    private static readonly Asset<GameObject>[] _catch =
    [
        FishTemplate("goldfish", FishGoldfish), FishTemplate("clownfish", FishClownfish), FishTemplate("tang", FishTang),
        FishTemplate("puffer", FishPuffer), FishTemplate("angelfish", FishAngelfish),
        CuddlyToys.Frog.Template("Fish from the pond: a frog"),
    ];

    /// <summary>Adds a rod, with the foot of its stand at this position. Its bobber needs water to the left.</summary>
    public static void AddTwigRod(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Twig rod", x, y, shadowRadius: 30).Layers(RodStand);
        Piece rod = stand.AddGroup("Rod", 10, -50);
        room.Ground.KeepClearBehind(stand, Board.Units(TOUCH_HALF_WIDTH)); // no finger would reach a thing behind the touch area

        // The rod has three looks: pulled out, cast while nothing bites, and cast while a fish bites.
        Piece pulledRod = rod.Put(TwigRodUp);
        Piece castRod = rod.AddGroup("Cast");
        Piece calm = castRod.AddGroup("Calm");
        Piece bitten = castRod.AddGroup("Bitten");
        calm.Layers(TwigRodCast).Put(Pictures.FairyGarden.RodFloat, BOBBER_X, BOBBER_Y);
        bitten.Put(TwigRodBent);
        Piece splash = bitten.Put(RodBite1, BOBBER_X, BOBBER_Y);
        Piece bell = bitten.Put(RodBell1, -68, -88);
        Piece hook = rod.AddGroup("Hook", -104, -58);

        Switch cast = rod.AddSwitch().Hides(pulledRod).Shows(castRod);
        Switch bite = rod.AddSwitch().Hides(calm).Shows(bitten).Animates(splash, SPLASH_FRAME_SECONDS, RodBite1, RodBite2)
            .Animates(bell, SPLASH_FRAME_SECONDS / 2, RodBell1, RodBell2);
        bite.TurnsOffAfter(CorvelleTwoFishingRod.BITE_SECONDS);
        bite.TurnedOn.Sounds(Sounds.FairyGarden.Bite).Puffs(Puff.Drops, BOBBER_X, BOBBER_Y);
        cast.TurnedOn.Sounds(Sounds.Fishing.Cast).After(seconds: 0.3f).Puffs(Puff.Drops, BOBBER_X, BOBBER_Y);
        cast.TurnedOff.Sounds(Sounds.Fishing.Reel).Puffs(Puff.Drops, -100, 0);

        Socket caughtFish = AddPlaceForFish(hook);
        cast.TurnedOn.Event.WireCall(() => caughtFish.TryToRemoveAll(drop: true, supressWarnings: true)); // a fish from the last time
        rod.TouchArea(-10, -80, width: 2 * TOUCH_HALF_WIDTH, height: 170).Pressed().CountsAsTap();
        rod.AddFishSpawner(hook);

        CorvelleTwoFishingRod fishing = rod.Add<CorvelleTwoFishingRod>();
        fishing.click = rod.Clickable;
        fishing.FishSocket = caughtFish;
        fishing.actionsReactions = [cast.State]; // is on while the rod is cast
        fishing.CatchNotification = bite.State; // is turned on when a fish bites
    }

    /// <summary>Adds a socket in which a fish hangs from the hook by its mouth. Fingers can't put anything into it.</summary>
    private static Socket AddPlaceForFish(Piece hook)
    {
        Holder place = new Holder(hook, new Rect(), SocketTagValues.SHELF).DropsOldestWhenFull()
            .Snapping(Snap.AlignToSocket, Snap.AlignToSocket);

        // The point of the fish that comes to the hook, as shares of its width and height.
        place.Socket.receiveData.percentX = 0.5f;
        place.Socket.receiveData.percentY = 0.9f;
        return place.Socket;
    }

    /// <summary>Adds the component that makes a new fish at the hook for each catch.</summary>
    private static void AddFishSpawner(this Piece rod, Piece hook)
    {
        SimpleSpawner spawner = rod.Add<SimpleSpawner>();
        spawner.items = [.. _catch.Select(fish => fish.Value)];
        spawner.spawnTransforms = [hook.Transform];
        spawner.spawnTimeLimit = 0; // however quickly one fish follows another
        spawner.onlySpawnInEmptyTransforms = false; // also if the last fish still hangs there
        spawner.beginFallAfter = false; // it hangs, and doesn't fall
        spawner.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;
    }

    private static Asset<GameObject> FishTemplate(string name, Picture look) =>
        Toy.Template($"Fish from the pond: {name}", () => NewFish(look));

    private static Toy NewFish(Picture look)
    {
        Toy fish = Toy.FromPicture(look, Stuff.Plush).SoundsWhenTapped(Sounds.Water.Bubbles);
        fish.Tapped.Hops(height: 30).Puffs(Puff.Drops);
        return fish;
    }
}
