using Framework.Actions;
using Framework.Custom;
using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>A crocodile that is ticklish. Every fifth time it would rather sleep.</summary>
public static class TickledCrocodiles
{
    private const float GIGGLES = 0.22f, DOZES = 0.8f; // seconds for a picture

    /// <summary>Adds it by the place where it looks out of the water.</summary>
    public static void AddTickledCrocodile(this Stage room, float x, float y)
    {
        Piece crocodile = room.Stand("Ticklish crocodile", x, y);
        CorvelleSecondCrocodile mood = crocodile.Add<CorvelleSecondCrocodile>();
        mood.tap = crocodile.Frames("Giggling", GIGGLES, CrocodileTap1, CrocodileTap2, CrocodileTap3, CrocodileTap4);
        mood.idle = crocodile.Frames("Dozing", DOZES, CrocodileIdle1, CrocodileIdle2, CrocodileIdle3);
        Piece awake = Piece.Of(mood.tap.GameObject), asleep = Piece.Of(mood.idle.GameObject).Hidden();
        foreach (ActionGameObjectAnimator film in (ActionGameObjectAnimator[])[mood.tap, mood.idle])
        {
            film.rewindOnStart = true;
            film.gameObjects = [.. film.gameObjects, film.gameObjects[0]]; // and back to how it was
        }

        crocodile.TouchArea(20, -80, 200, 170).Pressed().Does(mood.ChangeAnimation);
        crocodile.When(mood.tap.animationExecute).Sounds(Sounds.Bay.Crocodile).Puffs(Puff.Bubbles, 0, -10);
        crocodile.When(mood.onAnimationChange).Hides(awake).Sounds(Sounds.Bay.Yawn);
        crocodile.When(mood.idle.animationExecuteEnd).Hides(asleep).Shows(awake);
    }
}
