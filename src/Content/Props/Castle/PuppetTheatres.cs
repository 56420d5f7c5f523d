using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>A puppet theatre, whose curtain opens at a touch, and puppets to put on its stage.</summary>
public static class PuppetTheatres
{
    private const float SPEAKING_SECONDS = 0.9f;

    /// <summary>Adds the theatre with an open curtain. The position is the middle of its foot.</summary>
    /// <returns>The stage.</returns>
    public static Surface AddPuppetTheatre(this Stage room, float x, float y)
    {
        Piece theatre = room.AddFurniture("Puppet theatre", x, y, shadowRadius: 170).IgnoredByLamps().Layers(TheatreBack);
        Surface stage = theatre.AddShelf(left: -134, right: 134, y: -138).MadeOf(Grounds.Wood);

        Switch curtainClosed = theatre.AddCurtain();
        theatre.AddLampInside(y: -290);
        Piece front = theatre.AddGroup("Front").Layers(TheatreFront)
            .AddSnowOnEdge(left: -44, right: 44, y: -474)
            .AddSnowOnEdge(left: -176, right: -70, y: -405)
            .AddSnowOnEdge(left: 70, right: 176, y: -405);
        front.TouchArea(0, -60, width: 340, height: 110).WobblesWhenPressed(Sounds.Tap.Wood);

        // A touch on the mask above the stage opens the curtain, and closes it again.
        front.AddGroup("Mask", 0, -430).TouchArea(0, 0, width: 180, height: 90)
            .Pressed().Wobbles(front).Sounds(Sounds.ToyMusic.Trumpet).Flips(curtainClosed);
        return stage;
    }

    /// <summary>Adds the curtain, which a finger draws at its edges. People clap when it opens.</summary>
    /// <returns>A switch that is on while the curtain is closed.</returns>
    private static Switch AddCurtain(this Piece theatre)
    {
        Piece curtain = theatre.AddGroup("Curtain");
        Piece open = curtain.AddGroup("Open");
        Piece closed = curtain.AddGroup("Closed");
        open.Layers(TheatreCurtainOpen);
        closed.Layers(TheatreCurtainClosed);

        // This switch is on while the curtain is closed. So the pictures and the sounds are the other way round than those of a door.
        Switch isClosed = curtain.AddSwitch().Opens(open, closed, DoorSounds.Curtain.Reversed);
        isClosed.PulledBy(open.AddTouchStrip(-128, -256, height: 220), open.AddTouchStrip(128, -256, height: 220), closed);
        isClosed.TurnedOff.Sounds(Sounds.Body.Applause).Puffs(Puff.Confetti, 0, -350);
        return isClosed;
    }

    /// <summary>Adds a puppet, which speaks at a tap. One picture shows it with a shut mouth, the other while it speaks.</summary>
    public static Toy AddPuppet(this ToyHolder holder, Picture silentLook, Picture speakingLook, SoundAsset voice, float x, float y = 0)
    {
        // These are set while the puppet adds its pictures.
        Piece silent = null!;
        Piece speaking = null!;
        var puppet = new Toy(silentLook.Value.Name, Stuff.Plush, look =>
        {
            silent = look.Put(silentLook);
            speaking = look.Put(speakingLook);
        });
        holder.AddToy(puppet, x, y).BehavesLikeDoll().SoundsWhenTapped(voice);
        puppet.Tapped.ShowsBriefly(speaking, SPEAKING_SECONDS, inPlaceOf: silent);
        return puppet;
    }
}
