using static Content.MenuClips;
using static Content.Pictures.Menu;

namespace Content;

/// <summary>
/// The moving things of the main menu: people, a dog, the sun, clouds, balloons, a big wheel and the letters of the title. Each of them has
/// a movement that it repeats by itself, and another one with which it answers a touch.
/// </summary>
internal static class MenuToys
{
    /// <summary>Makes a thing take touches in a box, and answer them with a sound.</summary>
    /// <param name="x">The middle of the box, in pixels from the thing's position.</param>
    /// <param name="y">The middle of the box, in pixels from the thing's position.</param>
    public static Clickable AddClickable(this Piece thing, SoundAsset sound, float x, float y, float width, float height)
    {
        thing.GameObject.AddTrigger(Board.Box(x, y, width, height));
        Clickable clickable = thing.Add<Clickable>();
        clickable.clickSound = sound;
        return clickable;
    }

    /// <summary>Adds a person who waves and blinks, and who hops and giggles when touched.</summary>
    /// <param name="who">The name of their pictures, such as "granny" for "menu/granny-head".</param>
    /// <param name="waveSeconds">After how long they begin to wave again. Everybody has a pace of their own.</param>
    public static Piece AddWavingPerson(this Piece menu, string who, float x, float y, PersonVoice voice, float waveSeconds)
    {
        const string BODY = "Body";
        const string ARM = "Body/Arm";
        const string HEAD = "Body/Head";

        Picture arm = Pictures.Named($"menu/{who}-arm");
        Picture head = Pictures.Named($"menu/{who}-head");
        Sprite eyesOpen = head;
        Sprite eyesShut = Pictures.Named($"menu/{who}-head-blink");

        Piece person = menu.AddGroup(who, x, y).CastsShadow(radiusX: 54, radiusY: 7);
        Piece body = person.AddGroup(BODY).Layers(Pictures.Named($"menu/{who}"));
        body.Put(arm).Named("Arm").MovedTo(arm.PositionOnBody);
        body.Put(head).Named("Head").MovedTo(head.PositionOnBody);

        float blinkTime = 0.75f * waveSeconds;
        AnimationClip waving = Idle()
            .Angle(ARM, Swing(10, times: 4, waveSeconds))
            .Angle(HEAD, Swing(2, times: 1, waveSeconds))
            .Sprite(HEAD, (0, eyesOpen), (blinkTime, eyesShut), (blinkTime + 0.14f, eyesOpen));
        AnimationClip hopping = Hop(BODY, height: 0.55f)
            .Angle(ARM, Swing(16, times: 3, seconds: 0.8f))
            .Sprite(HEAD, (0, eyesShut));

        float height = Board.Pixels(head.PositionOnBody.Y + head.DrawnArea.Max.Y);
        person.AddClickable(voice.Giggle, 0, -height / 2, width: 140, height).Plays(waving, hopping);
        return person;
    }

    public static void AddDog(this Piece menu, float x, float y)
    {
        const string BODY = "Body";

        Piece dog = menu.AddGroup("Dog", x, y).CastsShadow(radiusX: 40, radiusY: 5);
        dog.AddGroup(BODY).Put(Icons.Dog).ScaledToHeight(92).Mirrored();
        dog.AddClickable(Sounds.Animal.Dog, 0, -46, width: 110, height: 100)
            .Plays(Idle().Angle(BODY, Swing(2, times: 1, seconds: 0.7f)), Hop(BODY, height: 0.4f));
    }

    public static void AddSun(this Piece menu, float x, float y)
    {
        const string FACE = "Face";

        Piece sun = menu.AddGroup("Sun", x, y);
        sun.AddGroup(FACE).Put(Sun).Scaled(0.84f);
        sun.AddClickable(Sounds.Magic.Sparkle, 0, 0, width: 190, height: 190).Plays(
            Idle().Angle(FACE, Swing(6, times: 1, seconds: 6)),
            WhenTouched().Angle(FACE, FullTurn(-360, seconds: 1, Ease.OutBack)).Scale(FACE, (0, 1), (0.25f, 1.25f), (1, 1)));
    }

    /// <summary>Adds a cloud that drifts to and fro, and drops some rain when touched.</summary>
    /// <param name="seconds">How long it takes to drift to the other side and back.</param>
    public static void AddCloud(this Piece menu, Picture picture, float x, float y, float seconds)
    {
        Piece cloud = menu.AddGroup("Cloud", x, y);
        Piece drifting = cloud.AddGroup("Drifting");
        drifting.GameObject.Animate(Idle().X(AnimationClip.ITSELF, Swing(0.35f, times: 1, seconds)));
        drifting.AddOrnament(picture, 0, 0).Pressed().Wobbles().Sounds(Sounds.Weather.Gust).Puffs(Puff.Drops);
    }

    /// <summary>Adds a hot-air balloon that floats in the sky, and rises for a moment when touched.</summary>
    public static void AddHotAirBalloon(this Piece menu, float x, float y)
    {
        const string FLIGHT = "Flight";

        Piece balloon = menu.AddGroup("Hot-air balloon", x, y);
        balloon.AddGroup(FLIGHT).Put(Pictures.Menu.Balloon).Scaled(0.7f);
        balloon.AddClickable(Sounds.Voice.Baby.Whee, 0, -64, width: 110, height: 170).Plays(
            Idle().Y(FLIGHT, Swing(0.08f, times: 1, seconds: 5)),
            WhenTouched().Y(FLIGHT, (0, 0), (0.9f, 1.5f, Ease.OutQuad), (3.2f, 0))
                .Angle(FLIGHT, Swing(6, times: 2, seconds: 3.2f)));
    }

    /// <summary>Adds a bunch of toy balloons on strings, which sways.</summary>
    public static void AddBalloons(this Piece menu, float x, float y)
    {
        const string BUNCH = "Bunch";

        Piece balloons = menu.AddGroup("Balloons", x, y);
        balloons.AddGroup(BUNCH).Put(Balloons).Turned(4);
        balloons.AddClickable(Sounds.Toy.Squeak, 14, -146, width: 160, height: 130).Plays(
            Idle().Angle(BUNCH, Swing(4, times: 1, seconds: 3.4f)),
            WhenTouched().Angle(BUNCH, (0, 0), (0.15f, -20), (0.45f, 12), (0.75f, -7), (1.1f, 0))
                .Scale(BUNCH, (0, 1), (0.15f, 1.15f), (0.7f, 1)));
    }

    /// <summary>Adds a Ferris wheel that turns slowly. A touch gives it a push, and it makes one more turn quickly.</summary>
    /// <remarks>
    /// The slow turn never ends. It turns the rim, and turns each cabin back by as much, so that the cabins stay upright. A push also turns
    /// the part that holds the rim, and turns the hook in each cabin back.
    /// </remarks>
    public static void AddBigWheel(this Piece menu, float x, float y)
    {
        const int CABINS = 10;
        const float RADIUS = 92; // pixels from the wheel's middle to a cabin's hook
        const float SLOW_TURN_SECONDS = 40;
        const float PUSHED_TURN_SECONDS = 2.4f;

        Piece wheel = menu.AddGroup("Big wheel", x, y).Layers(WheelFoot);
        Piece push = wheel.AddGroup("Push");
        Piece rim = push.AddGroup("Rim").Layers(Wheel);
        AnimationClip slowTurn = Idle().Angle(AnimationClip.ITSELF, FullTurn(-360, SLOW_TURN_SECONDS, Ease.Linear));
        AnimationClip pushedTurn = WhenTouched().Angle("Push", FullTurn(-360, PUSHED_TURN_SECONDS));
        Picture[] cabinPictures = [WheelCabin1, WheelCabin2, WheelCabin3];
        for (int i = 0; i < CABINS; i++)
        {
            (float sine, float cosine) = MathF.SinCos(MathF.Tau * i / CABINS);
            string name = $"Cabin {i}";
            Piece cabin = rim.AddGroup(name, RADIUS * cosine, RADIUS * sine);
            cabin.AddGroup("Hook").Put(cabinPictures[i % cabinPictures.Length]).Scaled(0.8f);
            slowTurn.Angle(name, FullTurn(360, SLOW_TURN_SECONDS, Ease.Linear));
            pushedTurn.Angle($"Push/Rim/{name}/Hook", FullTurn(360, PUSHED_TURN_SECONDS));
        }

        rim.GameObject.Animate(slowTurn);
        wheel.AddClickable(Sounds.Magic.Success, 0, -20, width: 220, height: 190).Plays(Idle(), pushedTurn);
    }

    /// <summary>
    /// Adds a letter of the title. Every few seconds, the letters jump one after another, like a wave. Each plays a note of its own when
    /// touched.
    /// </summary>
    /// <param name="index">The letter's position in the word, from 0.</param>
    public static void AddLetter(this Piece word, Picture picture, float x, int index)
    {
        const float SECONDS_BETWEEN_WAVES = 4.5f;
        const float SECONDS_BETWEEN_LETTERS = 0.09f;
        const float FIRST_JUMP_TIME = 0.6f;
        const string SHAPE = "Shape";

        float jumpTime = FIRST_JUMP_TIME + index * SECONDS_BETWEEN_LETTERS;
        Piece letter = word.AddGroup($"Letter {index}", x);
        letter.AddGroup(SHAPE).Put(picture);
        letter.AddClickable(Sounds.ToyMusic.XylophoneKeys[index], 0, -34, width: 60, height: 100).Plays(
            Idle().Y(SHAPE, (0, 0), (jumpTime, 0), (jumpTime + 0.18f, 0.07f), (jumpTime + 0.4f, 0), (SECONDS_BETWEEN_WAVES, 0)),
            Hop(SHAPE, height: 0.2f));
    }
}
