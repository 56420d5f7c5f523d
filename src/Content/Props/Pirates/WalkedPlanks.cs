using Framework;
using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// A ship's plank over the water. Whoever is put on its tip jumps in, and is in the strip of people afterwards. A harmless crocodile comes
/// up meanwhile. People can also sit on the crocodile, and feed it.
/// </summary>
public static class WalkedPlanks
{
    // Pixels from the end of the plank at the ship.
    private const float TIP_X = -250;
    private const float CROCODILE_X = -442;

    private const float SPLASH_X = TIP_X - CROCODILE_X; // from the crocodile: below the tip of the plank
    private const float FOOTHOLD_Y = -8; // of people on the tip, and in the air below it
    private const float CROCODILE_FRAME_SECONDS = 0.25f;
    private const float SPLASH_FRAME_SECONDS = 0.14f;
    private const float FALL_SECONDS = 0.75f; // from the jump to the splash; the person gets into the strip of people a moment later

    /// <summary>Adds a plank that points to the left. The position is its end at the ship.</summary>
    /// <param name="waterline">The y of the water below the plank, where the crocodile swims.</param>
    /// <returns>The crocodile, and with it everything that is on the water.</returns>
    public static Piece AddPlank(this Stage room, float x, float y, float waterline)
    {
        Piece plank = room.AddFurniture("Plank", x, y).Layers(Plank).WobblesWhenPressed(Sounds.Tap.Wood);
        plank.AddShelf(left: -284, right: 14, y: -4).MadeOf(Grounds.Wood);
        Holder tip = plank.AddFoothold(TIP_X, FOOTHOLD_Y);
        Holder air = room.AddAir(x + TIP_X, y, waterline);
        Piece crocodile = room.AddFurniture("Crocodile", x + CROCODILE_X, waterline + 14);
        Piece splash = crocodile.AddGroup("Splash", SPLASH_X, -2);
        Moment dives = air.Received.After(FALL_SECONDS);
        dives.Sounds(Sounds.Sea.Plunge).FlashesThrough(splash, SPLASH_FRAME_SECONDS, Splash1, Splash2, Splash3);

        // Moves people from the tip into the air, lets them fall, and then puts them into the strip of people.
        CorvelleSecondCrocodilePirateShip jump = plank.Add<CorvelleSecondCrocodilePirateShip>();
        jump.plankSocket = tip.Socket;
        jump.flySocket = air.Socket;
        crocodile.AddActs(jump);
        jump.splashEffect = Puff.Bubbles.AddTo(crocodile.AddGroup("Bubbles", SPLASH_X, -4));

        crocodile.AddMouth(45, -14, width: 238, height: 80).WithoutPreview().HeldOver.Wobbles(crocodile);
        crocodile.AddSeat(50, -30, width: 150).GivenByFinger.Sounds(Sounds.PirateBay.CrocodileGiggles);
        crocodile.WobblesWhenPressed(Sounds.PirateBay.CrocodileGiggles);
        return crocodile;
    }

    /// <summary>Adds the holder for people who are jumping. It is behind the waves, and fingers can't put anybody there.</summary>
    private static Holder AddAir(this Stage room, float x, float y, float waterline)
    {
        Piece point = room.AddGroup("Under the plank", x, y).DrawnAsIfAtY(waterline - 4);
        Holder air = point.AddFoothold(0, FOOTHOLD_Y).Capacity(SocketBase.UNLIMITED).ReceivesWithSound(Sounds.Toy.WhistleDown);
        air.ClosedToFingers();
        air.Socket.receiveData.snapDuration = 0; // people would otherwise glide to this holder instead of jumping
        return air;
    }

    /// <summary>
    /// Adds what the crocodile does while somebody is on the plank: it comes up, and then by chance either snaps at nothing or chews. Until
    /// then, it shows the first picture of coming up.
    /// </summary>
    private static void AddActs(this Piece crocodile, CorvelleSecondCrocodilePirateShip jump)
    {
        ActionGameObjectAnimator comingUp = crocodile.AddFrames(
            "Crawling", CROCODILE_FRAME_SECONDS, CrocodileCrawl1, CrocodileCrawl2, CrocodileCrawl3, CrocodileCrawl4);
        ActionGameObjectAnimator snapping = crocodile.AddFrames(
            "Missing", CROCODILE_FRAME_SECONDS, CrocodileMiss1, CrocodileMiss2, CrocodileMiss3);
        ActionGameObjectAnimator chewing = crocodile.AddFrames(
            "Chewing", CROCODILE_FRAME_SECONDS, CrocodileChew1, CrocodileChew2, CrocodileChew3, CrocodileChew4);
        crocodile.When(snapping.animationExecute).Sounds(Sounds.PirateBay.CrocodileSnaps);
        crocodile.When(chewing.animationExecute).PlaysNextSound(Sounds.Food.Munch);
        chewing.GameObject.IsActiveSelf = false;
        snapping.GameObject.IsActiveSelf = false;

        jump.crawlingAnimation = comingUp;
        jump.noAnimation = snapping; // "no" for a bite that misses
        jump.chewingAnimation = chewing;
    }
}
