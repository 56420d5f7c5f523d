namespace Content;

/// <summary>What flies up at a moment, or while something is on.</summary>
public static class Puffing
{
    extension(Moment moment)
    {
        /// <summary>A handful of particles flies up from that point of the owner.</summary>
        public Moment Puffs(Puff puff, float x = 0, float y = 0) => moment.Does(puff.AddTo(moment.Owner.Thing("Puff", x, y)).Play);

        /// <summary>The same from above its middle, however large it is.</summary>
        public Moment PuffsOver(Puff puff)
        {
            Rect outline = moment.Body.Outline;
            return moment.Puffs(puff, Board.Pixels(outline.Center.X), -Board.Pixels(outline.Max.Y));
        }
    }

    extension(Switch state)
    {
        /// <summary>Particles keep rising from that point of the owner: notes, steam, bubbles.</summary>
        public Switch Streams(Puff puff, float x = 0, float y = 0, float? perSecond = null)
        {
            Piece source = state.Owner.Thing("Stream", x, y);
            puff.StreamFrom(source, perSecond).autoPlay = true;
            return state.Shows(source);
        }
    }
}
