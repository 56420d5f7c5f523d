using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// A ticklish crocodile in the water. It giggles when it is touched, but now and then it dozes instead. It also eats the food that it is
/// given.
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
        CorvelleSecondCrocodile answer = crocodile.Add<CorvelleSecondCrocodile>();
        Act giggling = crocodile.AddAct(
            "Giggling", GIGGLING_FRAME_SECONDS, CrocodileTap1, CrocodileTap2, CrocodileTap3, CrocodileTap4);
        Act dozing = crocodile.AddAct("Dozing", DOZING_FRAME_SECONDS, CrocodileIdle1, CrocodileIdle2, CrocodileIdle3);
        Act chewing = crocodile.AddAct(
            "Chewing", CHEWING_FRAME_SECONDS, CrocodileChew1, CrocodileChew2, CrocodileChew3, CrocodileChew4);
        answer.tap = giggling.Film;
        answer.idle = dozing.Film;

        // One act is shown at a time: each hides the other two when it begins. After dozing and chewing, the giggling act is shown again.
        // Its first picture is that of a crocodile that is awake and waits.
        dozing.Pictures.Hidden();
        chewing.Pictures.Hidden();

        // At a touch, the component chooses between giggling and dozing, and shows the pictures of that act.
        crocodile.TouchArea(20, -80, width: 200, height: 170).KeepsRoomFromSliding().Pressed().Does(answer.ChangeAnimation);
        Moment beginsToGiggle = crocodile.When(giggling.Film.animationExecute);
        beginsToGiggle.Hides(dozing.Pictures).Hides(chewing.Pictures).Sounds(Sounds.PirateBay.CrocodileGiggles).Puffs(Puff.Bubbles, 0, -10);
        Moment beginsToDoze = crocodile.When(answer.onAnimationChange); // raised only when the crocodile dozes
        beginsToDoze.Hides(giggling.Pictures).Hides(chewing.Pictures).Sounds(Sounds.PirateBay.Yawn);
        Moment wakesUp = crocodile.When(dozing.Film.animationExecuteEnd);
        wakesUp.Hides(dozing.Pictures).Shows(giggling.Pictures);

        Holder mouth = crocodile.AddContainer(80, -50, width: 150).TakesOnly(SocketTagValues.CONSUME_FOOD).WithoutPreview();
        mouth.Add<SocketDestroyOnReceive>(); // the food is eaten up at once
        Moment isFed = mouth.GivenByFinger;
        isFed.Hides(giggling.Pictures).Hides(dozing.Pictures).Shows(chewing.Pictures).Does(chewing.Film.Execute)
            .PlaysNextSound(Sounds.Food.Munch).Puffs(Puff.Hearts, 0, -60);
        Moment hasEaten = crocodile.When(chewing.Film.animationExecuteEnd);
        hasEaten.Hides(chewing.Pictures).Shows(giggling.Pictures);
    }

    /// <summary>Adds pictures that are shown one after another, and then the first one again.</summary>
    private static Act AddAct(this Piece crocodile, string name, float secondsEach, params Picture[] pictures)
    {
        ActionGameObjectAnimator film = crocodile.AddFrames(name, secondsEach, pictures).FromTheStart();
        film.gameObjects = [.. film.gameObjects, film.gameObjects[0]]; // ends with the first picture
        return new Act(film, Piece.Wrap(film.GameObject));
    }

    /// <summary>Something that the crocodile does.</summary>
    /// <param name="Film">Shows the pictures one after another.</param>
    /// <param name="Pictures">The piece that holds them all.</param>
    private sealed record Act(ActionGameObjectAnimator Film, Piece Pictures);
}
