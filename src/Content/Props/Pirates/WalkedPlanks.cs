using Framework;
using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// A plank over the water. Whoever stands on it jumps in, and is in the strip of people afterwards; a crocodile without teeth
/// comes up, for it might be a sandwich.
/// </summary>
public static class WalkedPlanks
{
    private const float TIP = -250; // pixels from the end at the ship
    private const float CROCODILE = -442; // pixels from there
    private const float FRAME = 0.25f; // seconds
    private const float TOUCHES_WATER = 0.75f; // seconds after the jump
    private const float SPLASH = 0.14f; // seconds for a picture

    /// <summary>Adds it by the end at the ship. It points to the left.</summary>
    /// <returns>The crocodile, with all else that is on the water.</returns>
    public static Piece AddPlank(this Stage room, float x, float y, float waterline)
    {
        Piece plank = room.Stand("Plank", x, y).Layers(Plank).Answers(Sounds.Tap.Wood);
        plank.Shelf(-284, 14, -4).MadeOf(Grounds.Wood);
        Holder tip = plank.Footing(TIP, -8);

        // Behind the waves. No finger puts anybody there.
        Piece water = room.Thing("Under the plank", x + TIP, y).AtDepth(waterline - 4);
        Holder air = water.Footing(0, -8).Capacity(SocketBase.UNLIMITED).Sounding(Sounds.Toy.WhistleDown).ClosedToFingers();
        air.Socket.receiveData.snapDuration = 0; // a glide would spoil the leap
        Piece crocodile = room.Stand("Crocodile", x + CROCODILE, waterline + 14);
        Piece splash = crocodile.Thing("Splash", TIP - CROCODILE, -2);
        air.Received.After(TOUCHES_WATER).Sounds(Sounds.Sea.Plunge).FlashesThrough(splash, SPLASH, Splash1, Splash2, Splash3);

        CorvelleSecondCrocodilePirateShip jump = plank.Add<CorvelleSecondCrocodilePirateShip>();
        jump.plankSocket = tip.Socket;
        jump.flySocket = air.Socket;
        jump.crawlingAnimation = crocodile.Frames("Crawling", FRAME, CrocodileCrawl1, CrocodileCrawl2, CrocodileCrawl3, CrocodileCrawl4);
        jump.noAnimation = crocodile.Frames("Missing", FRAME, CrocodileMiss1, CrocodileMiss2, CrocodileMiss3);
        jump.chewingAnimation = crocodile.Frames("Chewing", FRAME, CrocodileChew1, CrocodileChew2, CrocodileChew3, CrocodileChew4);
        crocodile.When(jump.noAnimation.animationExecute).Sounds(Sounds.Bay.Snap);
        crocodile.When(jump.chewingAnimation.animationExecute).SoundsInTurn(Sounds.Food.Munch);
        jump.noAnimation.GameObject.IsActiveSelf = jump.chewingAnimation.GameObject.IsActiveSelf = false;
        jump.splashEffect = Puff.Bubbles.AddTo(crocodile.Thing("Bubbles", TIP - CROCODILE, -4));
        crocodile.AddMouth(45, -14, width: 238, height: 80).WithoutPreview().Entered.Wobbles(crocodile); // all that is above the water
        crocodile.Seat(50, -30, width: 150).Given.Sounds(Sounds.Bay.Crocodile);
        crocodile.Answers(Sounds.Bay.Crocodile);
        return crocodile;
    }

    /// <summary>The part shows these pictures one after another, and then none.</summary>
    internal static void FlashesThrough(this Moment moment, Piece part, float secondsEach, params Picture[] pictures)
    {
        moment.Flashes(part.Put(pictures[0]), secondsEach);
        foreach ((int index, Picture picture) in pictures.Index().Skip(1))
            moment.After(index * secondsEach).Flashes(part.Put(picture), secondsEach);
    }

    /// <summary>Adds pictures that take turns when they are told to; the first is there from the beginning.</summary>
    internal static ActionGameObjectAnimator Frames(this Piece piece, string name, float secondsEach, params Picture[] pictures)
    {
        Piece film = piece.Thing(name);
        return film.Film(secondsEach, film.PutEach(pictures));
    }
}
