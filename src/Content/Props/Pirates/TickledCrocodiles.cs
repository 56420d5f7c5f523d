using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// A ticklish crocodile in the water. It giggles when it is touched, but every fifth time it dozes instead. It also eats the food that it
/// is given.
/// </summary>
public static class TickledCrocodiles
{
    private const float GIGGLING_FRAME_SECONDS = 0.22f;
    private const float DOZING_FRAME_SECONDS = 0.8f;
    private const float CHEWING_FRAME_SECONDS = 0.4f;

    /// <summary>Adds the crocodile. The position is the point where it looks out of the water.</summary>
    public static void AddTickledCrocodile(this Stage room, float x, float y)
    {
        Piece crocodile = room.AddFurniture("Ticklish crocodile", x, y);
        CorvelleSecondCrocodile mood = crocodile.Add<CorvelleSecondCrocodile>();
        mood.tap = crocodile.AddScene("Giggling", GIGGLING_FRAME_SECONDS, CrocodileTap1, CrocodileTap2, CrocodileTap3, CrocodileTap4);
        mood.idle = crocodile.AddScene("Dozing", DOZING_FRAME_SECONDS, CrocodileIdle1, CrocodileIdle2, CrocodileIdle3);
        ActionGameObjectAnimator meal =
            crocodile.AddScene("Chewing", CHEWING_FRAME_SECONDS, CrocodileChew1, CrocodileChew2, CrocodileChew3, CrocodileChew4);

        // One of these is shown at a time. Each scene hides the other two when it begins. Between scenes, the crocodile is awake: this is
        // the first picture of the giggling.
        Piece awake = Piece.Wrap(mood.tap.GameObject);
        Piece asleep = Piece.Wrap(mood.idle.GameObject).Hidden();
        Piece eating = Piece.Wrap(meal.GameObject).Hidden();

        // At a touch, ChangeAnimation chooses between giggling and dozing, and shows the pictures of that scene.
        crocodile.TouchArea(20, -80, width: 200, height: 170).KeepsRoomFromSliding().Pressed().Does(mood.ChangeAnimation);
        Moment beginsToGiggle = crocodile.When(mood.tap.animationExecute);
        beginsToGiggle.Hides(asleep).Hides(eating).Sounds(Sounds.PirateBay.Crocodile).Puffs(Puff.Bubbles, 0, -10);
        Moment beginsToDoze = crocodile.When(mood.onAnimationChange);
        beginsToDoze.Hides(awake).Hides(eating).Sounds(Sounds.PirateBay.Yawn);
        Moment wakesUp = crocodile.When(mood.idle.animationExecuteEnd);
        wakesUp.Hides(asleep).Shows(awake);

        Holder mouth = crocodile.AddContainer(80, -50, width: 150).TakesOnly(SocketTagValues.CONSUME_FOOD).WithoutPreview();
        mouth.Add<SocketDestroyOnReceive>(); // the food is eaten up at once
        Moment isFed = mouth.GivenByFinger;
        isFed.Hides(awake).Hides(asleep).Shows(eating).Does(meal.Execute).SoundsInTurn(Sounds.Food.Munch).Puffs(Puff.Hearts, 0, -60);
        Moment hasEaten = crocodile.When(meal.animationExecuteEnd);
        hasEaten.Hides(eating).Shows(awake);
    }

    /// <summary>Adds pictures that are shown one after another, from the first one and back to it.</summary>
    private static ActionGameObjectAnimator AddScene(this Piece crocodile, string name, float secondsEach, params Picture[] pictures)
    {
        ActionGameObjectAnimator scene = crocodile.AddFrames(name, secondsEach, pictures);
        scene.gameObjects = [.. scene.gameObjects, scene.gameObjects[0]];
        return scene.FromTheStart();
    }
}
