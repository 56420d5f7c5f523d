namespace Framework.Custom;

/// <summary>A backdrop that passes by without end, such as the stars behind a rocket ride.</summary>
[Saved]
public sealed class GraphicAnimation : Prop
{
    public LoopAnimation[] loopAnimations = []; // one for each picture that passes by

    private bool _wasEnabledBefore; // false only in the first WhenEnabled, which comes before Start, so that there is nothing to resume

    protected override void WhenEnabled() => ResumeAnimation();

    protected override void Start()
    {
        PlayAnimation();

        // Where a copy is at the start is where it begins each round. So a copy that was saved half way would have a shorter way from then
        // on.
        BeforeSave(() =>
        {
            foreach (LoopAnimation loop in loopAnimations) loop.PutBack();
        });
        AfterPause(PlayAgain);
    }

    protected override void WhenDisabled() => PauseAnimation();

    /// <summary>Starts the animation from its beginning.</summary>
    public void PlayAnimation()
    {
        foreach (LoopAnimation loop in loopAnimations)
        {
            loop.SetOwner(this);
            loop.Play();
        }
    }

    /// <summary>Goes on after a pause.</summary>
    public void ResumeAnimation()
    {
        if (_wasEnabledBefore)
        {
            foreach (LoopAnimation loop in loopAnimations) loop.Resume();
        }
        _wasEnabledBefore = true;
    }

    public void PauseAnimation()
    {
        foreach (LoopAnimation loop in loopAnimations) loop.Pause();
    }

    private void PlayAgain()
    {
        PlayAnimation();
        if (!IsEnabled) PauseAnimation();
    }

    /// <summary>
    /// Moves three copies of one picture to the same goal. The first one starts half way, and leaves only once. The other two start at the
    /// far end, half a round after each other, and come again and again. So there is never a gap.
    /// </summary>
    [Saved]
    public class LoopAnimation
    {
        public GraphicAnimation? owner; // the backdrop to which the picture belongs
        public Transform transformToMoveTo = null!; // the goal, where a copy is out of sight
        public Transform firstSprite = null!; // starts half way
        public Transform secondSprite = null!; // starts at the far end
        public Transform thirdSprite = null!; // starts at the far end
        public float duration; // seconds from the far end to the goal
        public Transform? copyPicture1; // only the save format asks for it

        private Tween? _firstMove;
        private Tween? _secondMove;
        private Tween? _thirdMove;
        private (Vector3 First, Vector3 Second, Vector3 Third)? _starts; // local positions; null until the first start

        private Tween?[] Moves => [_firstMove, _secondMove, _thirdMove];

        /// <summary>Tells the picture to which backdrop it belongs. This comes before <see cref="Play"/>.</summary>
        public void SetOwner(GraphicAnimation animation)
        {
            owner = animation;
            copyPicture1 = firstSprite;
        }

        /// <summary>Starts from the beginning, if the backdrop is shown.</summary>
        public void Play()
        {
            PutBack();
            if (owner == null || !owner.GameObject.IsActiveInHierarchy) return;

            Vector3 goal = transformToMoveTo.Position;
            _firstMove = firstSprite.TweenPosition(goal, duration / 2).Eased(Ease.Linear);
            _secondMove = secondSprite.TweenPosition(goal, duration).Eased(Ease.Linear).Looping();
            _thirdMove = thirdSprite.TweenPosition(goal, duration, delay: duration / 2).Eased(Ease.Linear).Looping();
        }

        /// <summary>Stops the copies, and puts them back where they start.</summary>
        public void PutBack()
        {
            foreach (Tween? move in Moves) move?.Kill();
            _starts ??= (firstSprite.LocalPosition, secondSprite.LocalPosition, thirdSprite.LocalPosition);
            firstSprite.LocalPosition = _starts.Value.First;
            secondSprite.LocalPosition = _starts.Value.Second;
            thirdSprite.LocalPosition = _starts.Value.Third;
        }

        public void Pause()
        {
            foreach (Tween? move in Moves) move?.Pause();
        }

        public void Resume()
        {
            // A save stops the moves for good. If the backdrop was hidden then, they have not started again since.
            bool wasPutBack = _secondMove is { IsActive: false };
            if (wasPutBack)
            {
                Play();
                return;
            }
            foreach (Tween? move in Moves) move?.Resume();
        }
    }
}
