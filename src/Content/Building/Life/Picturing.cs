namespace Content;

/// <summary>Lets pictures and parts take turns, at each moment or while a switch is on, and fades and colours them.</summary>
public static class Picturing
{
    private const float NIGHTFALL_SECONDS = 1;

    extension(Moment moment)
    {
        /// <summary>
        /// Changes a picture into the next of these each time. It shows the first at the beginning, and again after the last.
        /// </summary>
        public Moment Cycles(Piece picture, params Picture[] pictures)
        {
            ActionSpriteAnimator book = picture.AddStepAnimation(pictures).Looping();
            picture.BeforeComingBack()?.Event.WireCall(() => book.ResetAnimation(updateVisualState: true));
            return moment.Does(book.Execute);
        }
    }

    extension(Switch state)
    {
        /// <summary>Changes a picture into these one after another, over and over, as for a flame or a fountain.</summary>
        public Switch Animates(Piece picture, float secondsEach, params Picture[] frames)
        {
            ActionSpriteAnimator film = picture.AddFrameAnimation(secondsEach, frames).Looping();
            if (state.StartsOn) film.lastCommand = ActionBaseAnimator.LastCommand.Execute;
            state.TurnedOn.Does(film.Execute);
            state.TurnedOff.Does(film.Pause);
            return state;
        }

        /// <summary>Fades the part in when the switch goes on, and out when it goes off, as fast as night falls.</summary>
        public Switch Fades(Piece part)
        {
            ActionSpriteTint fade = state.Owner.Add<ActionSpriteTint>();
            fade.tint = new(Color.White, Color.Clear, recursive: true) { mode = ActionModuleSpriteTint.Mode.AlphaOnly };
            fade.target = part.Transform;
            fade.property.duration = NIGHTFALL_SECONDS;
            if (!state.StartsOn) part.Tinted(Color.White.WithAlpha(0));
            return state.Runs(fade);
        }
    }

    extension(Piece piece)
    {
        /// <summary>Adds a picture that changes into these one after another when the returned film is executed.</summary>
        public ActionSpriteAnimator AddAnimatedPicture(float secondsEach, params Picture[] frames) =>
            piece.Put(frames[0]).AddFrameAnimation(secondsEach, frames);

        /// <summary>Lets this picture change into these one after another when the returned film is executed.</summary>
        public ActionSpriteAnimator AddFrameAnimation(float secondsEach, params Picture[] frames) =>
            piece.AddFrameAnimation(piece, secondsEach, frames);

        /// <summary>
        /// Lets a picture of this piece change into these one after another. The film is on the piece itself, where some components look
        /// for it.
        /// </summary>
        public ActionSpriteAnimator AddFrameAnimation(Piece picture, float secondsEach, params Picture[] frames)
        {
            ActionSpriteAnimator film = piece.Add<ActionSpriteAnimator>();
            film.target = picture.Transform;
            film.changeInterval = secondsEach;
            film.sprites = [.. frames.Select(frame => frame.Value)];
            return film;
        }

        /// <summary>
        /// Shows these parts one after another when the returned film is executed. The first is shown from the beginning.
        /// </summary>
        public ActionGameObjectAnimator AddFrameAnimation(float secondsEach, params Piece[] parts)
        {
            ActionGameObjectAnimator film = piece.Add<ActionGameObjectAnimator>();
            film.gameObjects = [.. parts.Select(part => part.GameObject)];
            film.changeInterval = secondsEach;
            foreach (Piece part in parts) part.GameObject.IsActiveSelf = part == parts[0];
            return film;
        }

        /// <summary>Lets this picture change into the next of these each time that the returned book is executed.</summary>
        public ActionSpriteAnimator AddStepAnimation(params Picture[] pages) => piece.AddStepAnimation(piece, pages);

        /// <summary>
        /// Lets a picture of this piece change into the next of these each time. The book is on the piece itself, where some components
        /// look for it.
        /// </summary>
        public ActionSpriteAnimator AddStepAnimation(Piece picture, params Picture[] pages) =>
            Stepwise(piece.AddFrameAnimation(picture, secondsEach: 0, pages));

        /// <summary>
        /// Shows the other part in place of the first when the returned action is executed, and the first again on a revert.
        /// </summary>
        public ActionGameObjectSwap AddSwap(Piece first, Piece other)
        {
            ActionGameObjectSwap swap = piece.Add<ActionGameObjectSwap>();
            swap.actionModule.targetGameObject = first.GameObject;
            swap.actionModule.swapTargetGameObject = other.Hidden().GameObject;
            return swap;
        }

        /// <summary>Lets a component colour this picture, which is drawn in white.</summary>
        /// <param name="seconds">How long each change of colour takes.</param>
        public ActionSpriteTint AddTint(float seconds)
        {
            ActionSpriteTint dye = piece.Add<ActionSpriteTint>();
            dye.target = piece.Transform;
            dye.property.duration = seconds;
            dye.tint = new(Color.White, Color.White, recursive: false);
            return dye;
        }

        /// <summary>
        /// Shows the next of these parts each time that the returned book is executed. The first is shown from the beginning.
        /// </summary>
        public ActionGameObjectAnimator AddStepAnimation(params Piece[] pages) => Stepwise(piece.AddFrameAnimation(secondsEach: 0, pages));
    }

    /// <summary>Makes a film or a book begin again after its last picture.</summary>
    public static T Looping<T>(this T film) where T : ActionBaseAnimator
    {
        film.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        return film;
    }

    /// <summary>Makes a film begin with its first picture whenever it is executed.</summary>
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
