using static Content.Pictures.Faces;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;
using Shade = Framework.Extensions.CharacterHair.ColorMode;

namespace Content;

/// <summary>
/// Adds the head of a person, with hair, a face that shows moods, and sockets for a hat, a wig, glasses and a baby's dummy. The pivot of a
/// head is the chin.
/// </summary>
internal static class Heads
{
    /// <summary>The name of the part of a head that holds all of its hair, by which hoods find and hide it.</summary>
    public const string HAIR = "Hair";

    // Pixels from the chin.
    private const float HAT_Y = -92;
    private const float EYES_Y = -56;
    private const float MOUTH_Y = -20;

    private static readonly Color _usualLipColor = Color.Hex(0x8e2440);

    /// <summary>Adds the head to a body, and its sockets to those of the body.</summary>
    /// <param name="hips">The part to which the whole body is added. It is a part of the person.</param>
    /// <returns>The face, which shows the person's first mood.</returns>
    public static CharacterFace AddHead(this Figure figure, Piece hips, CastMember who)
    {
        BodyRig rig = who.Kind.Rig;
        Piece head = hips.AddLayer("Head", Pictures.Characters.Head, Depth.Head, who.Skin)
            .MovedTo(rig.Point("head/at")).Scaled(rig.Number("head/scale"));
        Piece features = head.AddPivot("Face").MovedTo(rig.Point("head/face"));

        // Only one of these two is shown at a time.
        Piece awake = features.AddPivot("Awake");
        CharacterFace face = AddFace(features, awake, who);
        Piece asleep = features.AddLayer(CharacterFace.ASLEEP, LipsOf(who, "normal"), Depth.MouthOuter, MouthColorOf(who)).Hidden();
        Piece person = Piece.Wrap(hips.Transform.Parent!.GameObject);
        ShutMouthInBed(person, awake, asleep);

        CharacterHair hair = AddHairAndBeard(head.AddPivot(HAIR), features, who);
        face.visualData.hair = hair;
        figure.AddSockets(head, features, hair, who.Hair);
        return face;
    }

    /// <summary>Adds the sockets of a head, and the foam in which the hair is washed.</summary>
    private static void AddSockets(this Figure figure, Piece head, Piece features, CharacterHair hair, HairStyle style)
    {
        Holder hat = AddSocket(head, "Hat", HAT_Y, Board.Box(0, -10, width: 190, height: 190), Depth.Hat, SocketTagValues.CHARACTER_HAT);
        Holder wig = AddSocket(head, "Wig", 0, Board.Box(0, -90, width: 170, height: 150), Depth.Wig, SocketTagValues.CHARACTER_WIG);
        head.AddFoam(HAT_Y, style, hair, wig, hat);
        AddSocket(features, "Face", EYES_Y, Board.Box(0, 0, width: 130, height: 110), Depth.Glasses, SocketTagValues.CHARACTER_FACE);
        AddSocket(features, "Mouth", MOUTH_Y, Board.Box(0, 0, width: 80, height: 64), Depth.InMouth, SocketTagValues.CHARACTER_MOUTH);

        Holder AddSocket(Piece parent, string name, float y, Rect zone, Depth depth, SocketTag? tag) =>
            figure.Register(parent.AddBodySocket(name, Board.Offset(0, y), zone, depth, tag));
    }

    /// <summary>Adds hair, with its shine and its ties.</summary>
    /// <param name="scalp">A part whose pivot is at the wearer's chin.</param>
    public static CharacterHair AddHair(this Piece scalp, HairStyle style, Color color)
    {
        string path = $"hair/{style}".ToLowerInvariant();
        CharacterHair hair = scalp.Add<CharacterHair>();
        hair.color = color;
        hair.normalSprite = Pictures.Named($"{path}-front");
        hair.safeSprite = Pictures.Named($"{path}-safe"); // lies flat, for under a hat
        if (Pictures.Find($"{path}-back") is { } back) hair.FallsBehind(scalp.AddLayer("Back", back, Depth.HairBack, color));
        hair.front = AddStrands(scalp, "Front", $"{path}-front", Depth.HairFront, color, Shade.Normal);
        hair.shine = AddStrands(scalp, "Shine", $"{path}-shine", Depth.HairShine, color, Shade.Light);
        if (Pictures.Find($"{path}-ties") is not { } ties) return hair;

        // A hat hides the shine. Ties on the head are added to the shine, and so are hidden as well. Those of plaits are seen below a hat.
        // So a style with ties on the head must have a picture of a shine.
        bool areBelowChin = ties.DrawnArea.Max.Y < 0;
        Piece parent = areBelowChin ? scalp : Piece.Wrap(hair.shine!.GameObject);
        parent.AddLayer("Ties", ties, Depth.HairTies);
        return hair;
    }

    /// <summary>
    /// Makes a picture the part of the hair that hangs down the back. It stays visible under a hat. It has the same colour as the front,
    /// because its picture is drawn darker already: with a darker colour as well, dark hair would look black.
    /// </summary>
    public static void FallsBehind(this CharacterHair hair, Piece back) =>
        hair.otherRenderers = [new() { renderer = back.Renderer, colorMode = Shade.Normal }];

    /// <summary>
    /// Shows a calm mouth while the person lies in a bed. The framework shuts only the eyes, so the mouth and the tears of the present mood
    /// have to be hidden until the sleeper is picked up.
    /// </summary>
    private static void ShutMouthInBed(Piece person, Piece awake, Piece asleep) =>
        person.Add<DraggableContextualObject>().modules =
        [
            new()
            {
                type = Context.InSocket,
                socketTags = [SocketTagValues.AREA_CHARACTER_SLEEPING!, SocketTagValues.AREA_CHARACTER_SLEEPING_BABY!],
                target = [asleep.Transform],
            },
            new() { type = Context.Default, target = [awake.Transform] },
        ];

    /// <param name="features">Holds what is always seen, such as the nose.</param>
    /// <param name="awake">Holds what is hidden while the person sleeps: the mouth and the tears.</param>
    private static CharacterFace AddFace(Piece features, Piece awake, CastMember who)
    {
        CharacterFace face = features.Add<CharacterFace>();
        face.emotions = [.. Enum.GetValues<CharacterEmotionType>().Select(mood => EmotionOf(who, mood))];
        face.currentEmotion = (int)who.Mood;

        if (who.Paint is { } paint) features.AddLayer("Paint", paint, Depth.Makeup);
        features.AddLayer("Cheeks", Cheeks, Depth.Cheeks);
        face.visualData = AddChangingLayers(features, awake, who);
        face.tears = awake.AddLayer("Tears", Tears, Depth.Tears).Renderer;
        return face;
    }

    /// <summary>
    /// Adds what changes with make-up or with the mood. Eyes, brows and mouth have no pictures yet: <see cref="CharacterFace"/> gives them
    /// those of the present mood.
    /// </summary>
    private static CharacterFace.VisualData AddChangingLayers(Piece features, Piece awake, CastMember who)
    {
        Color noMakeup = who.Skin.WithAlpha(0); // not transparent black, or make-up would turn dark while it fades in
        string age = who.Kind.IsBaby ? "-baby" : "";
        string lashes = who.Kind.Gender == CharacterGender.Female ? "-lashes" : "";
        string eyes = $"faces/eyes{age}{lashes}";

        var layers = new CharacterFace.VisualData
        {
            eyesMakeup = features.AddLayer("Eye shadow", Eyeshadow, Depth.Makeup, who.EyeShadow ?? noMakeup).Renderer,
            cheeksMakeup = features.AddLayer("Blush", Blush, Depth.Makeup, noMakeup).Renderer,
            nose = who.PaintHasNose ? null : features.AddLayer("Nose", Nose, Depth.Nose).Renderer,
            eyes = features.AddLayer("Eyes", picture: null, Depth.Eyes).Renderer,
            eyebrows = features.AddLayer("Brows", picture: null, Depth.Brows, who.HairColor).Renderer,
            mouthOuter = awake.AddLayer("Lips", picture: null, Depth.MouthOuter, MouthColorOf(who)).Renderer,
            mouthInner = awake.AddLayer("Mouth", picture: null, Depth.MouthInner).Renderer,
            eyebrowsColor = who.HairColor,
            mouthColor = MouthColorOf(who),
            eyesOpen = Pictures.Named($"{eyes}-open"),
            eyesClose = Pictures.Named($"{eyes}-closed"),
            eyesLaugh = Pictures.Named($"{eyes}-laughing"),
        };
        layers.mouth = layers.mouthInner.Transform;
        return layers;
    }

    /// <summary>Finds the pictures for one mood of a face. Their names end in that of the mood, such as "brows-angry".</summary>
    private static CharacterFace.Emotion EmotionOf(CastMember who, CharacterEmotionType type)
    {
        string mood = $"{type}".ToLowerInvariant();
        Picture? babyMouth = who.Kind.IsBaby ? Pictures.Find($"faces/mouth-inner-baby-{mood}") : null;
        return new CharacterFace.Emotion
        {
            type = type,
            eyebrows = Pictures.Named($"faces/{BrowsOf(who.Kind)}-{mood}"),
            mouthOuter = LipsOf(who, mood),
            mouthInner = babyMouth ?? Pictures.Named($"faces/mouth-inner-{mood}"),
        };
    }

    private static string BrowsOf(BodyKind kind)
    {
        if (kind.IsBaby) return "brows-baby";
        bool isGrownMale = kind is { Gender: CharacterGender.Male, Age: CharacterAge.Adult or CharacterAge.Teen };
        return isGrownMale ? "brows-strong" : "brows";
    }

    private static Color MouthColorOf(CastMember who) => who.Lipstick ?? _usualLipColor;

    private static Picture LipsOf(CastMember who, string mood)
    {
        string shape = who.Lipstick is null ? "outer" : "lips"; // lips with lipstick have pictures of their own
        return Pictures.Named($"faces/mouth-{shape}-{mood}");
    }

    private static CharacterHair AddHairAndBeard(Piece scalp, Piece features, CastMember who)
    {
        CharacterHair hair = scalp.AddHair(who.Hair, who.HairColor);
        if (who.Beard == BeardStyle.None) return hair;

        string beard = $"faces/{who.Beard}".ToLowerInvariant();
        hair.facialHair = AddStrands(features, "Beard", beard, Depth.Beard, who.HairColor, Shade.Normal);
        hair.facialShine = AddStrands(features, "Beard shine", $"{beard}-shine", Depth.BeardShine, who.HairColor, Shade.Light);
        return hair;
    }

    /// <summary>Adds one layer of hair.</summary>
    /// <returns>Null if there is no such picture. Some hairstyles have no shine.</returns>
    private static SpriteRenderer? AddStrands(Piece parent, string name, string path, Depth depth, Color color, Shade shade)
    {
        if (Pictures.Find(path) is not { } picture) return null;
        return parent.AddLayer(name, picture, depth, CharacterHair.Shade(color, shade)).Renderer;
    }
}
