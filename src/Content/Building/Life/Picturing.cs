namespace Content;

/// <summary>How pictures change at a moment, or while something is on.</summary>
public static class Picturing
{
    extension(Moment moment)
    {
        /// <summary>Shows the next of these pictures on a picture each time, round and round; it begins with the first.</summary>
        public Moment Cycles(Piece picture, params Picture[] pictures)
        {
            ActionSpriteAnimator book = picture.Add<ActionSpriteAnimator>();
            (book.sprites, book.stepByStep, book.changeInterval) = ([.. pictures.Select(page => page.Value)], true, 0);
            book.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
            return moment.Does(book.Execute);
        }
    }

    extension(Switch state)
    {
        /// <summary>A picture shows these one after another, round and round: a flame, a fountain.</summary>
        public Switch Flickers(Piece picture, float secondsEach, params Picture[] frames)
        {
            ActionSpriteAnimator book = picture.Add<ActionSpriteAnimator>();
            (book.sprites, book.changeInterval) = ([.. frames.Select(frame => frame.Value)], secondsEach);
            book.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
            if (state.StartsOn) book.lastCommand = ActionBaseAnimator.LastCommand.Execute;
            state.TurnedOn.Does(book.Execute);
            state.TurnedOff.Does(book.Pause);
            return state;
        }

        /// <summary>The part fades in, and out again, as fast as night falls.</summary>
        public Switch Fades(Piece part)
        {
            ActionSpriteTint fade = state.Owner.Add<ActionSpriteTint>();
            fade.tint = new(Color.White, Color.Clear, recursive: true) { mode = ActionModuleSpriteTint.Mode.AlphaOnly };
            (fade.target, fade.property.duration) = (part.Transform, 1);
            if (!state.StartsOn) part.Tinted(Color.White.WithAlpha(0));
            return state.Runs(fade);
        }
    }

    /// <summary>Adds a picture that plays these one after another when it is told to; it shows the first.</summary>
    public static ActionSpriteAnimator AddFilm(this Piece piece, float secondsEach, params Picture[] frames) =>
        piece.Put(frames[0]).Film(secondsEach, frames);

    /// <summary>Lets a picture play these one after another when it is told to.</summary>
    public static ActionSpriteAnimator Film(this Piece picture, float secondsEach, params Picture[] frames)
    {
        ActionSpriteAnimator film = picture.Add<ActionSpriteAnimator>();
        (film.target, film.changeInterval) = (picture.Transform, secondsEach);
        film.sprites = [.. frames.Select(frame => frame.Value)];
        return film;
    }
}
