namespace Content;

/// <summary>Animates pictures, frame by frame or at each touch, and fades and colours them.</summary>
public static class Picturing
{
    private const float NIGHTFALL_SECONDS = 1;

    extension(Moment moment)
    {
        /// <summary>
        /// Changes a picture into the next of these at each such moment. It shows the first at the beginning, and again after the last.
        /// </summary>
        public Moment Cycles(Piece picture, params Picture[] pictures)
        {
            ActionSpriteAnimator steps = picture.AddStepAnimation(pictures).Looping();
            picture.BeforeComingBack()?.Event.WireCall(() => steps.ResetAnimation(updateVisualState: true));
            return moment.Does(steps.Execute);
        }
    }

    extension(Switch state)
    {
        /// <summary>Shows these frames in a picture one after another, over and over, as for a flame or a fountain.</summary>
        public Switch Animates(Piece picture, float secondsEach, params Picture[] frames)
        {
            ActionSpriteAnimator animation = picture.AddFrameAnimation(secondsEach, frames).Looping();
            if (state.StartsOn) animation.lastCommand = ActionBaseAnimator.LastCommand.Execute; // it runs from the beginning
            state.TurnedOn.Does(animation.Execute);
            state.TurnedOff.Does(animation.Pause);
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
        /// <summary>Adds a picture that shows these frames one after another when the returned action is executed.</summary>
        public ActionSpriteAnimator AddAnimatedPicture(float secondsEach, params Picture[] frames) =>
            piece.Put(frames[0]).AddFrameAnimation(secondsEach, frames);

        /// <summary>Adds an action that shows these frames in this picture, one after another.</summary>
        public ActionSpriteAnimator AddFrameAnimation(float secondsEach, params Picture[] frames) =>
            piece.AddFrameAnimation(piece, secondsEach, frames);

        /// <summary>
        /// Adds an action that shows these frames in a picture of this piece, one after another. The action is on the piece itself, where
        /// some components look for it.
        /// </summary>
        public ActionSpriteAnimator AddFrameAnimation(Piece picture, float secondsEach, params Picture[] frames)
        {
            ActionSpriteAnimator animation = piece.Add<ActionSpriteAnimator>();
            animation.target = picture.Transform;
            animation.changeInterval = secondsEach;
            animation.sprites = [.. frames.Select(frame => frame.Value)];
            return animation;
        }

        /// <summary>
        /// Adds an action that shows these parts one after another, each in place of the one before. The first is shown from the beginning.
        /// </summary>
        public ActionGameObjectAnimator AddPartAnimation(float secondsEach, params Piece[] parts)
        {
            ActionGameObjectAnimator animation = piece.Add<ActionGameObjectAnimator>();
            animation.gameObjects = [.. parts.Select(part => part.GameObject)];
            animation.changeInterval = secondsEach;
            foreach (Piece part in parts) part.GameObject.IsActiveSelf = part == parts[0];
            return animation;
        }

        /// <summary>Adds an action that changes this picture into the next of these each time that it is executed.</summary>
        public ActionSpriteAnimator AddStepAnimation(params Picture[] pages) => piece.AddStepAnimation(piece, pages);

        /// <summary>
        /// Adds an action that changes a picture of this piece into the next of these each time that it is executed. The action is on the
        /// piece itself, where some components look for it.
        /// </summary>
        public ActionSpriteAnimator AddStepAnimation(Piece picture, params Picture[] pages) =>
            Stepwise(piece.AddFrameAnimation(picture, secondsEach: 0, pages));

        /// <summary>
        /// Adds an action that shows the next of these parts each time that it is executed. The first is shown from the beginning.
        /// </summary>
        public ActionGameObjectAnimator AddPartStepAnimation(params Piece[] parts) =>
            Stepwise(piece.AddPartAnimation(secondsEach: 0, parts));

        /// <summary>
        /// Adds an action that shows the other part in place of the first when it is executed, and the first again when it is reverted.
        /// </summary>
        public ActionGameObjectSwap AddSwap(Piece first, Piece other)
        {
            ActionGameObjectSwap swap = piece.Add<ActionGameObjectSwap>();
            swap.actionModule.targetGameObject = first.GameObject;
            swap.actionModule.swapTargetGameObject = other.Hidden().GameObject;
            return swap;
        }

        /// <summary>
        /// Adds an action that colours this picture, which is drawn in white. The caller, or the component that gets the action, sets the
        /// colours.
        /// </summary>
        /// <param name="seconds">How long each change of colour takes.</param>
        public ActionSpriteTint AddTint(float seconds)
        {
            ActionSpriteTint tint = piece.Add<ActionSpriteTint>();
            tint.target = piece.Transform;
            tint.property.duration = seconds;
            tint.tint = new(Color.White, Color.White, recursive: false);
            return tint;
        }
    }

    /// <summary>Makes an animation begin again after its last frame.</summary>
    public static T Looping<T>(this T animation) where T : ActionBaseAnimator
    {
        animation.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        return animation;
    }

    /// <summary>Makes an animation begin with its first frame whenever it is executed.</summary>
    public static T FromTheStart<T>(this T animation) where T : ActionBaseAnimator
    {
        animation.rewindOnStart = true;
        return animation;
    }

    /// <summary>Makes an animation go on by only one frame each time that it is executed.</summary>
    private static T Stepwise<T>(T animation) where T : ActionBaseAnimator
    {
        animation.stepByStep = true;
        return animation;
    }
}
