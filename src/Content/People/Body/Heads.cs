using static Content.Pictures.Faces;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;
using Shade = Framework.Extensions.CharacterHair.ColorMode;

namespace Content;

/// <summary>The head with its face and hair, and the places for a hat, glasses and a dummy. Its pivot is the chin.</summary>
internal static class Heads
{
    private const float HAT_AT = -92;
    private const float EYES_AT = -56;
    private const float MOUTH_AT = -20;

    public static CharacterFace AddHead(this Figure figure, Piece hips, CastMember who)
    {
        Joints joints = who.Kind.Joints;
        Piece head = hips.Layer("Head", Pictures.Characters.Head, Depth.Head, who.Skin)
            .MovedTo(joints.Point("head/at")).Scaled(joints.Number("head/scale"));
        Piece features = head.Joint("Face").MovedTo(joints.Point("head/face"));
        Piece awake = features.Joint("Awake");
        CharacterFace face = AddFace(features, awake, who);
        Piece asleep = features.Layer(CharacterFace.ASLEEP, LipsOf(who, "normal"), Depth.MouthOuter, MouthColorOf(who)).Hidden();
        Piece person = Piece.Wrap(hips.Transform.Parent!.GameObject);
        ShutMouthInBed(person, awake, asleep);
        CharacterHair hair = face.visualData.hair = AddHair(head.Joint("Hair"), features, who);

        Holder hat = Place(head, "Hat", HAT_AT, Board.Box(0, -10, 190, 190), Depth.Hat, SocketTagValues.CHARACTER_HAT);
        Holder wig = Place(head, "Wig", 0, Board.Box(0, -90, 170, 150), Depth.Wig, SocketTagValues.CHARACTER_WIG);
        head.AddFoam(0, HAT_AT, who.Hair, hair, wig, hat);
        Place(features, "Face", EYES_AT, Board.Box(0, 0, 130, 110), Depth.Glasses, SocketTagValues.CHARACTER_FACE);
        Place(features, "Mouth", MOUTH_AT, Board.Box(0, 0, 80, 64), Depth.InMouth, SocketTagValues.CHARACTER_MOUTH);
        return face;

        Holder Place(Piece on, string name, float y, Rect zone, Depth depth, SocketTag? tag) =>
            figure.Keep(on.WearingPlace(name, Board.Offset(0, y), zone, depth, tag));
    }

    // Sleep shuts only the eyes. The mood's own mouth and tears wait out of sight until the sleeper is picked up.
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

    private static CharacterFace AddFace(Piece features, Piece awake, CastMember who)
    {
        string lashes = who.Kind.Gender == CharacterGender.Female ? "-lashes" : "";
        string eyes = $"faces/eyes{(who.Kind.IsBaby ? "-baby" : "")}{lashes}";
        Color unpainted = who.Skin.WithAlpha(0);
        CharacterFace face = features.Add<CharacterFace>();
        face.emotions = [.. Enum.GetValues<CharacterEmotionType>().Select(mood => EmotionOf(who, mood))];
        face.currentEmotion = (int)who.Mood;

        if (who.Paint is { } paint) features.Layer("Paint", paint, Depth.Makeup);
        features.Layer("Cheeks", Cheeks, Depth.Cheeks);
        face.visualData = new CharacterFace.VisualData
        {
            eyesMakeup = features.Layer("Eye shadow", Eyeshadow, Depth.Makeup, who.EyeShadow ?? unpainted).Renderer,
            cheeksMakeup = features.Layer("Blush", Blush, Depth.Makeup, unpainted).Renderer,
            nose = who.Paint == PaintCat || who.Paint == PaintTiger ? null : features.Layer("Nose", Nose, Depth.Nose).Renderer,
            eyes = features.Layer("Eyes", null, Depth.Eyes).Renderer,
            eyebrows = features.Layer("Brows", null, Depth.Brows, who.HairColor).Renderer,
            mouthOuter = awake.Layer("Lips", null, Depth.MouthOuter, MouthColorOf(who)).Renderer,
            mouthInner = awake.Layer("Mouth", null, Depth.MouthInner).Renderer,
            eyebrowsColor = who.HairColor,
            mouthColor = MouthColorOf(who),
            eyesOpen = Pictures.Named($"{eyes}-open"),
            eyesClose = Pictures.Named($"{eyes}-closed"),
            eyesLaugh = Pictures.Named($"{eyes}-laughing"),
        };
        face.visualData.mouth = face.visualData.mouthInner.Transform;
        face.tears = awake.Layer("Tears", Tears, Depth.Tears).Renderer;
        return face;
    }

    private static CharacterFace.Emotion EmotionOf(CastMember who, CharacterEmotionType type)
    {
        string mood = $"{type}".ToLowerInvariant();
        bool hasStrongBrows = who.Kind is { Gender: CharacterGender.Male, Age: CharacterAge.Adult or CharacterAge.Teen };
        string brows = who.Kind.IsBaby ? "brows-baby" : hasStrongBrows ? "brows-strong" : "brows";
        return new CharacterFace.Emotion
        {
            type = type,
            eyebrows = Pictures.Named($"faces/{brows}-{mood}"),
            mouthOuter = LipsOf(who, mood),
            mouthInner = (who.Kind.IsBaby ? Pictures.Find($"faces/mouth-inner-baby-{mood}") : null)
                ?? Pictures.Named($"faces/mouth-inner-{mood}"),
        };
    }

    private static Color MouthColorOf(CastMember who) => who.Lipstick ?? Color.Hex(0x8e2440);

    private static Picture LipsOf(CastMember who, string mood) =>
        Pictures.Named($"faces/mouth-{(who.Lipstick is null ? "outer" : "lips")}-{mood}");

    private static CharacterHair AddHair(Piece scalp, Piece features, CastMember who)
    {
        string beard = $"faces/{who.Beard}".ToLowerInvariant();
        CharacterHair hair = scalp.AddHair(who.Hair, who.HairColor);
        hair.facialHair = Strands(features, "Beard", beard, Depth.Beard, who.HairColor, Shade.Normal);
        hair.facialShine = Strands(features, "Beard shine", $"{beard}-shine", Depth.BeardShine, who.HairColor, Shade.Light);
        return hair;
    }

    /// <summary>Makes hair of it, by the chin of its wearer.</summary>
    public static CharacterHair AddHair(this Piece scalp, HairStyle style, Color color)
    {
        string path = $"hair/{style}".ToLowerInvariant();
        CharacterHair hair = scalp.Add<CharacterHair>();
        hair.color = color;
        hair.normalSprite = Pictures.Named($"{path}-front");
        hair.safeSprite = Pictures.Named($"{path}-safe");
        if (Pictures.Find($"{path}-back") is { } back) hair.FallsBehind(scalp.Layer("Back", back, Depth.HairBack, color));
        hair.front = Strands(scalp, "Front", $"{path}-front", Depth.HairFront, color, Shade.Normal);
        hair.shine = Strands(scalp, "Shine", $"{path}-shine", Depth.HairShine, color, Shade.Light);

        // On the shine, so that they go under a hat with it; those of plaits, below the chin, are seen below any.
        if (Pictures.Find($"{path}-ties") is { } ties)
            (ties.DrawnArea.Max.Y < 0 ? scalp : Piece.Wrap(hair.shine!.GameObject)).Layer("Ties", ties, Depth.HairTies);
        return hair;
    }

    /// <summary>
    /// What hangs down the back has the hair's own colour, and its picture is in the shade: a darker colour would make dark hair
    /// black. It stays below any hat.
    /// </summary>
    public static void FallsBehind(this CharacterHair hair, Piece back) =>
        hair.otherRenderers = [new() { renderer = back.Renderer, colorMode = Shade.Normal }];

    private static SpriteRenderer? Strands(Piece on, string name, string path, Depth depth, Color color, Shade shade) =>
        Pictures.Find(path) is { } picture ? on.Layer(name, picture, depth, CharacterHair.Shade(color, shade)).Renderer : null;
}
