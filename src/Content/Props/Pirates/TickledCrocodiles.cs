using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// A crocodile that is ticklish, but every fifth time it would rather sleep. It has no teeth, and eats what it is given.
/// </summary>
public static class TickledCrocodiles
{
    // Seconds for a picture.
    private const float GIGGLES = 0.22f;
    private const float DOZES = 0.8f;
    private const float CHEWS = 0.4f;

    /// <summary>Adds it by the place where it looks out of the water.</summary>
    public static void AddTickledCrocodile(this Stage room, float x, float y)
    {
        Piece crocodile = room.Stand("Ticklish crocodile", x, y);
        CorvelleSecondCrocodile mood = crocodile.Add<CorvelleSecondCrocodile>();
        mood.tap = crocodile.Scene("Giggling", GIGGLES, CrocodileTap1, CrocodileTap2, CrocodileTap3, CrocodileTap4);
        mood.idle = crocodile.Scene("Dozing", DOZES, CrocodileIdle1, CrocodileIdle2, CrocodileIdle3);
        ActionGameObjectAnimator meal = crocodile.Scene("Chewing", CHEWS, CrocodileChew1, CrocodileChew2, CrocodileChew3, CrocodileChew4);
        Piece awake = Piece.Wrap(mood.tap.GameObject);
        Piece asleep = Piece.Wrap(mood.idle.GameObject).Hidden();
        Piece eating = Piece.Wrap(meal.GameObject).Hidden();

        crocodile.TouchArea(20, -80, 200, 170).KeepsTheFinger().Pressed().Does(mood.ChangeAnimation);
        crocodile.When(mood.tap.animationExecute).Hides(asleep).Hides(eating).Sounds(Sounds.Bay.Crocodile).Puffs(Puff.Bubbles, 0, -10);
        crocodile.When(mood.onAnimationChange).Hides(awake).Hides(eating).Sounds(Sounds.Bay.Yawn);
        crocodile.When(mood.idle.animationExecuteEnd).Hides(asleep).Shows(awake);

        Holder mouth = crocodile.Container(80, -50, 150).Taking(SocketTagValues.CONSUME_FOOD).WithoutPreview();
        mouth.Add<SocketDestroyOnReceive>();
        mouth.Given.Hides(awake).Hides(asleep).Shows(eating).Does(meal.Execute).SoundsInTurn(Sounds.Food.Munch).Puffs(Puff.Hearts, 0, -60);
        crocodile.When(meal.animationExecuteEnd).Hides(eating).Shows(awake);
    }

    // It plays from the first picture, and ends with that.
    private static ActionGameObjectAnimator Scene(this Piece crocodile, string name, float secondsEach, params Picture[] pictures)
    {
        ActionGameObjectAnimator scene = crocodile.Frames(name, secondsEach, pictures);
        scene.gameObjects = [.. scene.gameObjects, scene.gameObjects[0]];
        return scene.FromTheStart();
    }
}
