using static Content.Pictures.Menu;

namespace Content;

/// <summary>What moves by itself in the main menu, and answers a touch.</summary>
internal static class MenuToys
{
    private const string TOUCHED = "Touched";
    private const int CABINS = 10;
    private const float WHEEL_RADIUS = 92;
    private const float CABIN_SCALE = 0.8f;

    /// <summary>Lets a box of a thing, given by its middle in pixels, take touches with a sound.</summary>
    public static Clickable Touchable(this Piece thing, SoundAsset sound, float x, float y, float width, float height)
    {
        thing.GameObject.AddTrigger(Board.Box(x, y, width, height));
        Clickable clickable = thing.Add<Clickable>();
        clickable.clickSound = sound;
        return clickable;
    }

    public static Piece AddWaver(this Piece menu, string who, float x, float y, PersonVoice voice, float pace)
    {
        Picture arm = Pictures.Named($"menu/{who}-arm");
        Picture head = Pictures.Named($"menu/{who}-head");
        Sprite awake = head;
        Sprite blinking = Pictures.Named($"menu/{who}-head-blink");

        Piece person = menu.Thing(who, x, y).Shadow(54, 7);
        Piece body = person.Thing("Body").Layers(Pictures.Named($"menu/{who}"));
        body.Put(arm).Named("Arm").MovedTo(arm.At);
        body.Put(head).Named("Head").MovedTo(head.At);

        float height = Board.Pixels(head.At.Y + head.DrawnArea.Max.Y);
        person.Touchable(voice.Giggle, 0, -height / 2, 140, height).Plays(
            Idle().Angle("Body/Arm", Swings(10, times: 4, 4 * pace)).Angle("Body/Head", Swings(2, times: 1, 4 * pace))
                .Sprite("Body/Head", (0, awake), (3 * pace, blinking), (3 * pace + 0.14f, awake)),
            Hop("Body", 0.55f).Angle("Body/Arm", Swings(16, times: 3, 0.8f)).Sprite("Body/Head", (0, blinking)));
        return person;
    }

    public static void AddDog(this Piece menu, float x, float y)
    {
        Piece dog = menu.Thing("Dog", x, y).Shadow(40, 5);
        dog.Thing("Body").Put(Icons.Dog).High(92).Mirrored();
        dog.Touchable(Sounds.Animal.Dog, 0, -46, 110, 100)
            .Plays(Idle().Angle("Body", Swings(2, times: 1, 0.7f)), Hop("Body", 0.4f));
    }

    public static void AddSun(this Piece menu, float x, float y)
    {
        Piece sun = menu.Thing("Sun", x, y);
        sun.Thing("Face").Put(Sun).Scaled(0.84f);
        sun.Touchable(Sounds.Magic.Sparkle, 0, 0, 190, 190).Plays(
            Idle().Angle("Face", Swings(6, times: 1, 6)),
            Answer().Angle("Face", Turn(-360, 1, Ease.OutBack)).Scale("Face", (0, 1), (0.25f, 1.25f), (1, 1)));
    }

    public static void AddCloud(this Piece menu, Picture picture, float x, float y, float seconds)
    {
        Piece cloud = menu.Thing("Cloud", x, y);
        Piece drifting = cloud.Thing("Drifting");
        drifting.GameObject.Animate(Idle().X("", Swings(0.35f, times: 1, seconds)));
        drifting.Ornament(picture, 0, 0).Pressed().Wobbles().Sounds(Sounds.Weather.Gust).Puffs(Puff.Drops);
    }

    public static void AddHotAirBalloon(this Piece menu, float x, float y)
    {
        Piece balloon = menu.Thing("Hot-air balloon", x, y);
        balloon.Thing("Flight").Put(Pictures.Menu.Balloon).Scaled(0.7f);
        balloon.Touchable(Sounds.Voice.Baby.Whee, 0, -64, 110, 170).Plays(
            Idle().Y("Flight", Swings(0.08f, times: 1, 5)),
            Answer().Y("Flight", (0, 0), (0.9f, 1.5f, Ease.OutQuad), (3.2f, 0)).Angle("Flight", Swings(6, times: 2, 3.2f)));
    }

    public static void AddBalloons(this Piece menu, float x, float y)
    {
        Piece balloons = menu.Thing("Balloons", x, y);
        balloons.Thing("Bunch").Put(Balloons).Turned(4);
        balloons.Touchable(Sounds.Toy.Squeak, 14, -146, 160, 130).Plays(
            Idle().Angle("Bunch", Swings(4, times: 1, 3.4f)),
            Answer().Angle("Bunch", (0, 0), (0.15f, -20), (0.45f, 12), (0.75f, -7), (1.1f, 0))
                .Scale("Bunch", (0, 1), (0.15f, 1.15f), (0.7f, 1)));
    }

    /// <summary>It turns slowly, and a touch sends it round once more on top of that. The cabins stay upright.</summary>
    public static void AddBigWheel(this Piece menu, float x, float y)
    {
        // Seconds a turn.
        const float SLOW = 40;
        const float FAST = 2.4f;

        Piece wheel = menu.Thing("Big wheel", x, y).Layers(WheelFoot);
        Piece push = wheel.Thing("Push");
        Piece rim = push.Thing("Rim").Layers(Wheel);
        AnimationClip turn = Idle().Angle("", Turn(-360, SLOW, Ease.Linear));
        AnimationClip spin = Answer().Angle("Push", Turn(-360, FAST));
        Picture[] cabins = [WheelCabin1, WheelCabin2, WheelCabin3];
        for (int i = 0; i < CABINS; i++)
        {
            (float sine, float cosine) = MathF.SinCos(MathF.Tau * i / CABINS);
            string name = $"Cabin {i}";
            rim.Thing(name, WHEEL_RADIUS * cosine, WHEEL_RADIUS * sine)
                .Thing("Hook").Put(cabins[i % cabins.Length]).Scaled(CABIN_SCALE);
            turn.Angle(name, Turn(360, SLOW, Ease.Linear));
            spin.Angle($"Push/Rim/{name}/Hook", Turn(360, FAST));
        }

        rim.GameObject.Animate(turn);
        wheel.Touchable(Sounds.Magic.Success, 0, -20, 220, 190).Plays(Idle(), spin);
    }

    /// <summary>Now and then a wave runs through the letters; each has a note of its own.</summary>
    public static void AddLetter(this Piece word, Picture picture, float x, int index)
    {
        const float WAVE_EVERY = 4.5f; // seconds
        const float LETTER_TO_LETTER = 0.09f; // seconds

        float at = 0.6f + index * LETTER_TO_LETTER;
        Piece letter = word.Thing($"Letter {index}", x);
        letter.Thing("Shape").Put(picture);
        letter.Touchable(Sounds.Play.XylophoneKeys[index], 0, -34, 60, 100).Plays(
            Idle().Y("Shape", (0, 0), (at, 0), (at + 0.18f, 0.07f), (at + 0.4f, 0), (WAVE_EVERY, 0)), Hop("Shape", 0.2f));
    }

    private static void Plays(this Clickable clickable, AnimationClip idle, AnimationClip answer)
    {
        Animator animator = clickable.GameObject.Animate(idle, answer);
        clickable.pointerDown.WireCall(() => animator.Play(TOUCHED));
    }

    private static AnimationClip Idle() => new("Idle") { Loops = true };

    private static AnimationClip Answer() => new(TOUCHED);

    private static AnimationClip Hop(string part, float height) => Answer()
        .Y(part, (0, 0), (0.08f, 0), (0.3f, height, Ease.OutQuad), (0.52f, 0, Ease.InQuad))
        .Scale(part, (0, Vector2.One), (0.08f, new Vector2(1.1f, 0.88f)), (0.22f, new Vector2(0.95f, 1.07f)),
            (0.5f, Vector2.One), (0.58f, new Vector2(1.08f, 0.92f)), (0.8f, Vector2.One));

    /// <summary>To one side and back to the other, so many times.</summary>
    private static Key<float>[] Swings(float reach, int times, float seconds) =>
    [
        .. Enumerable.Range(0, 2 * times + 1)
            .Select(stroke => new Key<float>(seconds * stroke / (2 * times), stroke % 2 == 0 ? -reach : reach)),
    ];

    /// <summary>A whole turn that ends on 0, so that what follows does not wind it back.</summary>
    private static Key<float>[] Turn(float degrees, float seconds, Ease ease = Ease.OutCubic) =>
        [(0, -degrees), (seconds, 0, ease)];
}
