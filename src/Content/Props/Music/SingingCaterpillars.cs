using static Content.Pictures.Campsite;

namespace Content.Music;

/// <summary>A touch lets it rise out of its flower and sing a song, with another part of its body for each note.</summary>
public static class SingingCaterpillars
{
    // Seconds; a note swells for so long, and fades for as long.
    private const float RISES_IN = 1.1f;
    private const float NOTE = 0.17f;
    private const float IN_THE_FLOWER = -100;

    // Where its parts are while it sings, from the flower's foot.
    private static readonly (float X, float Y)[] _body =
        [(23, -159), (22, -184), (0, -209), (-23, -234), (-22, -259), (0, -284), (23, -309), (22, -334), (-1, -359)];

    private static readonly (Picture Dull, Picture Lit)[] _parts =
    [
        (CaterpillarSegment1, CaterpillarSegment1Lit), (CaterpillarSegment2, CaterpillarSegment2Lit),
        (CaterpillarSegment3, CaterpillarSegment3Lit), (CaterpillarSegment4, CaterpillarSegment4Lit),
        (CaterpillarSegment5, CaterpillarSegment5Lit), (CaterpillarSegment6, CaterpillarSegment6Lit),
        (CaterpillarSegment7, CaterpillarSegment7Lit), (CaterpillarSegment8, CaterpillarSegment8Lit),
        (CaterpillarSegment9, CaterpillarSegment9Lit),
    ];

    // Old tunes of nobody's that go in even notes: the star, the ducklings, the banjo, the joy, little Hans.
    private static readonly string[] _songs =
    [
        "11556654433221", "123455666656666544443322221", "123556531233212123556531233221", "334554321123322334554321123211",
        "533422123455553342213551",
    ];

    private static readonly Puff _notes =
        new("Caterpillar's notes", new(Note1, Note2, Note3) { Count = 1, Size = 0.5f, Speed = 1.3f, Seconds = 1.6f });

    public static void AddSingingCaterpillar(this Stage room, float x, float y)
    {
        Piece flower = room.Stand("Singing caterpillar", x, y, shadow: 80).Layers(SongFlowerBack);
        Piece[] parts = [.. _body.Select((_, i) => flower.Thing($"Part {i + 1}", 0, IN_THE_FLOWER))];
        Piece head = flower.Thing("Head", 23, -145);
        Piece face = head.Thing("Face");
        Piece quiet = face.Put(CaterpillarHead);
        Piece singing = face.Put(CaterpillarHeadSinging);
        flower.Thing("Front").Layers(SongFlowerFront);

        CorvelleTwoCaterpillar caterpillar = flower.Add<CorvelleTwoCaterpillar>();
        caterpillar.Songs = _songs;
        ActionTransform rising = caterpillar.CaterpillarTransform = Motions.Slide(head, Board.Offset(-46, -225), RISES_IN);
        Moment rises = flower.When(rising.m_transform.ExecuteStarted ??= new()).Sounds(Sounds.Toy.WhistleUp);
        Moment sinks = flower.When(rising.m_transform.RevertStarted ??= new()).Sounds(Sounds.Toy.WhistleDown)
            .Hides(singing.Hidden()).Shows(quiet);
        flower.When(rising.m_transform.ExecuteEnded ??= new()).Hides(quiet).Shows(singing);
        foreach ((Piece part, (float partX, float partY)) in parts.Zip(_body))
        {
            ActionTransform slide = Motions.Slide(part, Board.Offset(partX, partY - IN_THE_FLOWER), RISES_IN);
            rises.Does(slide.Execute);
            sinks.Does(slide.Revert);
        }

        ParticleSystemEntity notes = _notes.AddTo(head.Thing("Notes", 40, -70));
        caterpillar.NoteTransforms = [.. parts.Select((part, i) => part.AddNote(i, face, notes))];
        flower.TouchArea(0, -120, 180, 220).Pressed().Wobbles().Does(caterpillar.Rise);
        face.AddMouth(0, -30, width: 110, height: 110).WithoutPreview().Entered.Wobbles(face);
    }

    private static ActionTransform AddNote(this Piece part, int note, Piece face, ParticleSystemEntity notes)
    {
        Piece look = part.Thing("Look").Layers(_parts[note].Dull);
        Piece lit = look.Put(_parts[note].Lit).Hidden();
        ActionTransform swelling = Motions.Grow(look, 1.3f, NOTE);
        look.When(swelling.m_transform.ExecuteStarted ??= new()).Shows(lit).Sounds(Sounds.Camp.Caterpillar[note])
            .Wobbles(face).Does(notes.Play);
        look.When(swelling.m_transform.ExecuteEnded ??= new()).Does(swelling.Revert);
        look.When(swelling.m_transform.RevertEnded ??= new()).Hides(lit);
        return swelling;
    }
}
