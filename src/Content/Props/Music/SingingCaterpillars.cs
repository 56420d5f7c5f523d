using static Content.Pictures.Campsite;

namespace Content.Music;

/// <summary>
/// A caterpillar in a flower. At a touch it rises and sings a song, in which each part of its body sings a note of its own.
/// </summary>
public static class SingingCaterpillars
{
    private const float SECONDS_TO_RISE = 1.1f;
    private const float NOTE_SECONDS = 0.17f; // a part grows for so long when it sings, and shrinks for as long
    private const float HIDDEN_Y = -100; // pixels: where all parts are while the caterpillar is in the flower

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
        Piece[] body = [.. _parts.Select((_, i) => flower.AddGroup($"Part {i + 1}", 0, HIDDEN_Y))];
        Piece head = flower.AddGroup("Head", 23, -145);
        Piece face = head.AddGroup("Face");
        Piece quietFace = face.Put(CaterpillarHead);
        Piece singingFace = face.Put(CaterpillarHeadSinging);
        flower.AddGroup("Front").Layers(SongFlowerFront);

        CorvelleTwoCaterpillar caterpillar = flower.Add<CorvelleTwoCaterpillar>();
        caterpillar.Songs = _songs;
        ActionTransform rising = Motions.Slide(head, Board.Offset(-46, -225), SECONDS_TO_RISE);
        caterpillar.CaterpillarTransform = rising;
        Moment rises = flower.When(rising.m_transform.ExecuteStarted ??= new()).Sounds(Sounds.Toy.WhistleUp);
        Moment sinks = flower.When(rising.m_transform.RevertStarted ??= new()).Sounds(Sounds.Toy.WhistleDown)
            .Hides(singingFace.Hidden()).Shows(quietFace);
        flower.When(rising.m_transform.ExecuteEnded ??= new()).Hides(quietFace).Shows(singingFace);
        for (int i = 0; i < body.Length; i++)
        {
            ActionTransform slide = Motions.Slide(body[i], Board.Offset(_parts[i].X, _parts[i].Y - HIDDEN_Y), SECONDS_TO_RISE);
            rises.Does(slide.Execute);
            sinks.Does(slide.Revert);
        }

        ParticleSystemEntity notes = _notes.AddTo(head.AddGroup("Notes", 40, -70));
        caterpillar.NoteTransforms = [.. body.Select((part, i) => part.AddNote(i, face, notes))];
        flower.TouchArea(0, -120, width: 180, height: 220).Pressed().Wobbles().Does(caterpillar.Rise);
        face.AddMouth(0, -30, width: 110, height: 110).WithoutPreview().HeldOver.Wobbles(face);
    }

    /// <summary>Adds the pictures of a part of the body, which grows and shines while it sings.</summary>
    /// <returns>The action that makes it sing. It reverts by itself.</returns>
    private static ActionTransform AddNote(this Piece part, int note, Piece face, ParticleSystemEntity notes)
    {
        Piece look = part.AddGroup("Look").Layers(_parts[note].Quiet);
        Piece lit = look.Put(_parts[note].Lit).Hidden();
        ActionTransform singing = Motions.Grow(look, factor: 1.3f, NOTE_SECONDS);
        look.When(singing.m_transform.ExecuteStarted ??= new()).Shows(lit).Sounds(Sounds.Camp.Caterpillar[note])
            .Wobbles(face).Does(notes.Play);
        look.When(singing.m_transform.ExecuteEnded ??= new()).Does(singing.Revert);
        look.When(singing.m_transform.RevertEnded ??= new()).Hides(lit);
        return singing;
    }

    /// <summary>A part of the caterpillar's body.</summary>
    /// <param name="X">With Y, where the part is while the caterpillar is up, in pixels from the foot of the flower.</param>
    private sealed record Part(float X, float Y, Picture Quiet, Picture Lit);
}
