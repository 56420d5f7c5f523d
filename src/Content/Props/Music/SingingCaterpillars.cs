using static Content.Pictures.Campsite;

namespace Content.Music;

/// <summary>
/// A caterpillar in a flower. At a touch it rises and sings a song, in which each part of its body sings a note of its own.
/// </summary>
public static class SingingCaterpillars
{
    private const float SECONDS_TO_RISE = 1.1f;
    private const float NOTE_SECONDS = 0.17f; // a part grows for so long when it sings, and shrinks for as long

    // Positions in pixels from the foot of the flower.
    private const float HIDDEN_BODY_Y = -100; // where all parts of the body are while the caterpillar is in the flower
    private const float HIDDEN_HEAD_X = 23;
    private const float HIDDEN_HEAD_Y = -145;
    private const float RAISED_HEAD_X = -23;
    private const float RAISED_HEAD_Y = -370;

    /// <summary>The parts of the body, from the lowest to the highest.</summary>
    private static readonly Part[] _parts =
    [
        new(23, -159, CaterpillarSegment1, CaterpillarSegment1Lit), new(22, -184, CaterpillarSegment2, CaterpillarSegment2Lit),
        new(0, -209, CaterpillarSegment3, CaterpillarSegment3Lit), new(-23, -234, CaterpillarSegment4, CaterpillarSegment4Lit),
        new(-22, -259, CaterpillarSegment5, CaterpillarSegment5Lit), new(0, -284, CaterpillarSegment6, CaterpillarSegment6Lit),
        new(23, -309, CaterpillarSegment7, CaterpillarSegment7Lit), new(22, -334, CaterpillarSegment8, CaterpillarSegment8Lit),
        new(-1, -359, CaterpillarSegment9, CaterpillarSegment9Lit),
    ];

    // Five folk tunes in the public domain. All notes are equally long: 1 is the lowest part of the body, 9 the highest.
    private static readonly string[] _songs =
    [
        "11556654433221", "123455666656666544443322221", "123556531233212123556531233221", "334554321123322334554321123211",
        "533422123455553342213551",
    ];

    private static readonly Puff _notes =
        new("Caterpillar's notes", new(Note1, Note2, Note3) { Count = 1, Size = 0.5f, Speed = 1.3f, Seconds = 1.6f });

    /// <summary>Adds the flower by the middle of its foot, with the caterpillar inside.</summary>
    public static void AddSingingCaterpillar(this Stage room, float x, float y)
    {
        Piece flower = room.AddFurniture("Singing caterpillar", x, y, shadowRadius: 80).Layers(SongFlowerBack);
        var body = new Piece[_parts.Length];
        for (int i = 0; i < body.Length; i++) body[i] = flower.AddGroup($"Part {i + 1}", 0, HIDDEN_BODY_Y);
        Piece head = flower.AddGroup("Head", HIDDEN_HEAD_X, HIDDEN_HEAD_Y);
        Piece face = head.AddGroup("Face");
        Piece quietFace = face.Put(CaterpillarHead);
        Piece singingFace = face.Put(CaterpillarHeadSinging).Hidden();
        flower.AddGroup("Front").Layers(SongFlowerFront);

        // This component raises the caterpillar, and sings a song by executing one note after another.
        CorvelleTwoCaterpillar caterpillar = flower.Add<CorvelleTwoCaterpillar>();
        caterpillar.Songs = _songs;
        Vector2 headWay = Board.Offset(RAISED_HEAD_X - HIDDEN_HEAD_X, RAISED_HEAD_Y - HIDDEN_HEAD_Y);
        ActionTransform rising = Motions.Slide(head, headWay, SECONDS_TO_RISE);
        caterpillar.CaterpillarTransform = rising;
        flower.WhenStarted(rising.m_transform).Sounds(Sounds.Toy.WhistleUp);
        flower.WhenRevertStarted(rising.m_transform).Sounds(Sounds.Toy.WhistleDown).Hides(singingFace).Shows(quietFace);
        flower.WhenEnded(rising.m_transform).Hides(quietFace).Shows(singingFace);
        flower.MovesBodyWithHead(body, rising);

        ParticleSystemEntity puff = _notes.AddTo(head.AddGroup("Notes", 40, -70));
        caterpillar.NoteTransforms = new ActionTransform[body.Length];
        for (int i = 0; i < body.Length; i++) caterpillar.NoteTransforms[i] = body[i].AddNote(i, face, puff);
        flower.TouchArea(0, -120, width: 180, height: 220).Pressed().Wobbles().Does(caterpillar.Rise);
        face.AddMouth(0, -30, width: 110, height: 110).WithoutPreview().HeldOver.Wobbles(face);
    }

    /// <summary>Makes the parts of the body rise out of the flower with the head, and sink with it.</summary>
    private static void MovesBodyWithHead(this Piece flower, Piece[] body, ActionTransform headRising)
    {
        Moment rises = flower.WhenStarted(headRising.m_transform);
        Moment sinks = flower.WhenRevertStarted(headRising.m_transform);
        for (int i = 0; i < body.Length; i++)
        {
            Vector2 way = Board.Offset(_parts[i].X, _parts[i].Y - HIDDEN_BODY_Y);
            ActionTransform slide = Motions.Slide(body[i], way, SECONDS_TO_RISE);
            rises.Does(slide.Execute);
            sinks.Does(slide.Revert);
        }
    }

    /// <summary>Adds the pictures of a part of the body, which grows and shines while it sings.</summary>
    /// <param name="index">Which part of the body this is, and which note it sings.</param>
    /// <param name="face">Wobbles at each note.</param>
    /// <param name="puff">Flies up at each note.</param>
    /// <returns>The action that makes the part sing. It reverts by itself.</returns>
    private static ActionTransform AddNote(this Piece part, int index, Piece face, ParticleSystemEntity puff)
    {
        Piece look = part.AddGroup("Look").Layers(_parts[index].Quiet);
        Piece lit = look.Put(_parts[index].Lit).Hidden();
        ActionTransform singing = Motions.Grow(look, factor: 1.3f, NOTE_SECONDS);
        look.WhenStarted(singing.m_transform).Shows(lit).Sounds(Sounds.Camp.Caterpillar[index]).Wobbles(face).Does(puff.Play);
        look.WhenEnded(singing.m_transform).Does(singing.Revert);
        look.WhenRevertEnded(singing.m_transform).Hides(lit);
        return singing;
    }

    /// <summary>A part of the caterpillar's body.</summary>
    /// <param name="X">With Y, where the part is while the caterpillar is up, in pixels from the foot of the flower.</param>
    private sealed record Part(float X, float Y, Picture Quiet, Picture Lit);
}
