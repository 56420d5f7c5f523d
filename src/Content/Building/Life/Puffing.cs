namespace Content;

/// <summary>Lets particles fly up at a moment, or while a switch is on.</summary>
public static class Puffing
{
    extension(Moment moment)
    {
        /// <summary>Lets a puff fly up from a point of the piece to which the moment belongs.</summary>
        public Moment Puffs(Puff puff, float x = 0, float y = 0)
        {
            Piece source = moment.Owner.AddGroup("Puff", x, y);
            return moment.Does(puff.AddTo(source).Play);
        }

        /// <summary>Lets a puff fly up from the middle of the upper edge of whatever the moment moves.</summary>
        public Moment PuffsFromTop(Puff puff)
        {
            Rect outline = moment.Body.Outline;
            return moment.Puffs(puff, Board.Pixels(outline.Center.X), -Board.Pixels(outline.Max.Y));
        }
    }

    extension(Switch state)
    {
        /// <summary>
        /// Lets particles such as steam or bubbles rise from a point of the switch's owner for as long as the switch is on.
        /// </summary>
        /// <param name="perSecond">How many there are each second. By default, the puff's recipe says so.</param>
        public Switch Streams(Puff puff, float x = 0, float y = 0, float? perSecond = null)
        {
            Piece source = state.Owner.AddGroup("Stream", x, y);
            puff.StreamFrom(source, perSecond).autoPlay = true;
            return state.Shows(source);
        }
    }
}
