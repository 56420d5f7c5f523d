using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>A puppet theatre: the curtain opens at a touch, and whatever is put on its stage plays along.</summary>
public static class PuppetTheatres
{
    private const float SPEAKS = 0.9f; // seconds

    /// <returns>Its stage.</returns>
    public static Surface AddPuppetTheatre(this Stage room, float x, float y)
    {
        Piece theatre = room.Stand("Puppet theatre", x, y, shadow: 170).BeyondLamps().Layers(TheatreBack);
        Surface stage = theatre.Shelf(-134, 134, -138).MadeOf(Grounds.Wood);

        Piece curtain = theatre.Thing("Curtain");
        Piece open = curtain.Thing("Open");
        Piece closed = curtain.Thing("Closed");
        open.Layers(TheatreCurtainOpen);
        closed.Layers(TheatreCurtainClosed);
        Switch drawn = curtain.Switch().Opens(open, closed, DoorSounds.Curtain.Reversed);
        drawn.PulledBy(open.Edge(-128, -256, 220), open.Edge(128, -256, 220), closed);
        drawn.TurnedOff.Sounds(Sounds.Body.Clap).Puffs(Puff.Confetti, 0, -350);

        theatre.LampInside(-290);
        Piece front = theatre.Thing("Front").Layers(TheatreFront).SnowCap(-44, 44, -474).SnowCap(-176, -70, -405).SnowCap(70, 176, -405);
        front.TouchArea(0, -60, 340, 110).Answers(Sounds.Tap.Wood);
        front.Thing("Mask", 0, -430).TouchArea(0, 0, 180, 90).Pressed().Wobbles(front).Sounds(Sounds.Play.Trumpet).Flips(drawn);
        return stage;
    }

    /// <summary>Adds a puppet, which speaks at a tap.</summary>
    public static Toy Puppet(this ToyHolder holder, Picture listening, Picture speaking, SoundAsset voice, float x, float y = 0)
    {
        Piece listens = null!;
        Piece speaks = null!;
        Toy puppet = holder.Take(new Toy(listening.Value.Name, Stuff.Plush, look =>
        {
            listens = look.Put(listening);
            speaks = look.Put(speaking);
        }), x, y).Doll().Says(voice);
        puppet.Tapped.Flashes(speaks, SPEAKS, inPlaceOf: listens);
        return puppet;
    }
}
