using Content.Animals;
using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>Horses and ponies to carry about, to ride and to dress up. Shampoo makes them foamy until they are washed.</summary>
public static class CastleHorses
{
    /// <summary>The tag of places for a horse: in a stall, or under the shower.</summary>
    internal static readonly Asset<SocketTag> Standing = SocketTagValues.DefineTag("HORSE_STANDING");

    private static readonly Puff _suds =
        new("Horse suds", new(WashBubble) { Count = 3, Size = 0.3f, Speed = 1.2f, Seconds = 1.8f, SpreadDegrees = 25, LeanDegrees = -50 });

    public static Toy NewHorse(string name, Color coat, Color mane) => New(name, HorseFigure.Breed.Horse, coat, mane);

    public static Toy NewPony(string name, Color coat, Color mane) => New(name, HorseFigure.Breed.Pony, coat, mane);

    public static Toy NewShampoo() =>
        Toy.FromPicture(Pictures.Stable.Shampoo, Stuff.Plastic).SoundsWhenTapped(Sounds.Water.Squirt).BecomesSoap();

    private static Toy New(string name, HorseFigure.Breed breed, Color coat, Color mane)
    {
        (Toy horse, (HorseFigure figure, Piece foam, ParticleSystemEntity suds)) =
            Toy.WithParts(name, Stuff.Heavy, look => AddFigure(look, breed, coat, mane));
        horse.GetsFoamy(foam, suds);
        return horse.BehavesLikeHorse(figure.Back, figure.Head, figure.Tail).FitsInto(Standing);
    }

    /// <summary>Adds the body of a horse, with foam on it and suds around.</summary>
    private static (HorseFigure Figure, Piece Foam, ParticleSystemEntity Suds) AddFigure(
        Piece look, HorseFigure.Breed breed, Color coat, Color mane)
    {
        (float foamX, float foamY) = breed.At(horseX: -20, horseY: -146);

        // The suds must come first: the shower mirrors the first particles that it finds in a horse.
        ParticleSystemEntity suds = AddSuds(look.AddGroup("Suds", foamX, foamY));
        Piece foam = null!; // set while the figure lays out its parts
        HorseFigure figure = new(look, breed, coat, mane, onBody: body => foam = body.Put(WashFoam, foamX, foamY));
        return (figure, foam, suds);
    }

    /// <summary>Shows foam on a horse that was rubbed with shampoo, until it is washed.</summary>
    private static void GetsFoamy(this Toy horse, Piece foam, ParticleSystemEntity suds)
    {
        Switch foamy = horse.AddDirtSwitch(by: Washing.LATHER).Shows(foam);
        foamy.TurnedOn.Wobbles(horse.Look).Does(suds.Play);
        foamy.TurnedOff.Does(suds.Stop).Sounds(Sounds.Animal.Horse);

        // Particles are not saved, so a foamy horse starts them again at each visit.
        ActionConditions playIfFoamy = foamy.AddConditions().If(Switch.IsOn.Yes, suds.Play);
        horse.Root.AfterLoad().Does(playIfFoamy.Execute);
    }

    /// <summary>Adds the bubbles that fly up from a foamy horse.</summary>
    /// <param name="source">An empty part, from which they come.</param>
    private static ParticleSystemEntity AddSuds(Piece source)
    {
        const int BEFORE_THE_HORSE = 50; // sorting order: higher than the number of the horse's parts

        source.GetOrAdd<SortingGroup>().SortingOrder = BEFORE_THE_HORSE;
        ParticleSystemEntity suds = _suds.StreamFrom(source.IgnoredByFingers(), perSecond: 3);
        suds.autoPlay = false; // only a foamy horse has suds
        suds.scaleMode = ParticleScaling.Local;
        return suds;
    }
}
