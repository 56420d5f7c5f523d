namespace Content;

/// <summary>How pictures change at a moment, or while something is on.</summary>
public static class Picturing
{
    extension(Moment moment)
    {
        /// <summary>Shows the next of these pictures on a picture each time, round and round; it begins with the first.</summary>
        public Moment Cycles(Piece picture, params Picture[] pictures)
        {
            ActionSpriteAnimator book = picture.FlipBook(pictures).Looping();
            picture.LaidOutAnew()?.Event.WireCall(() => book.ResetAnimation(updateVisualState: true));
            return moment.Does(book.Execute);
        }
    }

    extension(Switch state)
    {
        /// <summary>A picture shows these one after another, round and round: a flame, a fountain.</summary>
        public Switch Flickers(Piece picture, float secondsEach, params Picture[] frames)
        {
            ActionSpriteAnimator film = picture.Film(secondsEach, frames).Looping();
            if (state.StartsOn) film.lastCommand = ActionBaseAnimator.LastCommand.Execute;
            state.TurnedOn.Does(film.Execute);
            state.TurnedOff.Does(film.Pause);
            return state;
        }

        /// <summary>The part fades in, and out again, as fast as night falls.</summary>
        public Switch Fades(Piece part)
        {
            ActionSpriteTint fade = state.Owner.Add<ActionSpriteTint>();
            fade.tint = new(Color.White, Color.Clear, recursive: true) { mode = ActionModuleSpriteTint.Mode.AlphaOnly };
            fade.target = part.Transform;
            fade.property.duration = 1;
            if (!state.StartsOn) part.Tinted(Color.White.WithAlpha(0));
            return state.Runs(fade);
        }
    }

    extension(Piece piece)
    {
        /// <summary>Adds a picture that plays these one after another when it is told to; it shows the first.</summary>
        public ActionSpriteAnimator AddFilm(float secondsEach, params Picture[] frames) =>
            piece.Put(frames[0]).Film(secondsEach, frames);

        /// <summary>Lets a picture play these one after another when it is told to.</summary>
        public ActionSpriteAnimator Film(float secondsEach, params Picture[] frames) => piece.Film(piece, secondsEach, frames);

        /// <summary>The same for a picture of it, where a component looks for the film on the whole.</summary>
        public ActionSpriteAnimator Film(Piece picture, float secondsEach, params Picture[] frames)
        {
            ActionSpriteAnimator film = piece.Add<ActionSpriteAnimator>();
            film.target = picture.Transform;
            film.changeInterval = secondsEach;
            film.sprites = [.. frames.Select(frame => frame.Value)];
            return film;
        }

        /// <summary>Its parts take turns when they are told to. The first is there from the beginning.</summary>
        public ActionGameObjectAnimator Film(float secondsEach, params Piece[] parts)
        {
            ActionGameObjectAnimator film = piece.Add<ActionGameObjectAnimator>();
            film.gameObjects = [.. parts.Select(part => part.GameObject)];
            film.changeInterval = secondsEach;
            foreach (Piece part in parts) part.GameObject.IsActiveSelf = part == parts[0];
            return film;
        }

        /// <summary>Lets a picture show the next of these each time that it is told to.</summary>
        public ActionSpriteAnimator FlipBook(params Picture[] pages) => piece.FlipBook(piece, pages);

        /// <summary>The same for a picture of it, where a component looks for the book on the whole.</summary>
        public ActionSpriteAnimator FlipBook(Piece picture, params Picture[] pages) => Stepwise(piece.Film(picture, 0, pages));

        /// <summary>One of its parts takes the other's place when it is told to, and gives it back on a revert.</summary>
        public ActionGameObjectSwap Swap(Piece first, Piece other)
        {
            ActionGameObjectSwap swap = piece.Add<ActionGameObjectSwap>();
            swap.actionModule.targetGameObject = first.GameObject;
            swap.actionModule.swapTargetGameObject = other.Hidden().GameObject;
            return swap;
        }

        /// <summary>Lets this white picture take the colours that it is told, each within so long.</summary>
        public ActionSpriteTint Dye(float seconds)
        {
            ActionSpriteTint dye = piece.Add<ActionSpriteTint>();
            dye.target = piece.Transform;
            dye.property.duration = seconds;
            dye.tint = new(Color.White, Color.White, recursive: false);
            return dye;
        }

        /// <summary>The next of its parts is there each time that it is told so, beginning with the first.</summary>
        public ActionGameObjectAnimator FlipBook(params Piece[] pages) => Stepwise(piece.Film(0, pages));
    }

    /// <summary>After the last comes the first again.</summary>
    public static T Looping<T>(this T film) where T : ActionBaseAnimator
    {
        film.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        return film;
    }

    /// <summary>Whenever it is told to play, it begins with the first.</summary>
    public static T FromTheStart<T>(this T film) where T : ActionBaseAnimator
    {
        film.rewindOnStart = true;
        return film;
    }

    private static T Stepwise<T>(T book) where T : ActionBaseAnimator
    {
        book.stepByStep = true;
        return book;
    }
}
