namespace Content;

/// <summary>
/// Makes moments of the beginning and the end of an action that takes time, such as a slide. They belong to the piece on which these
/// methods are called.
/// </summary>
internal static class ActionMoments
{
    extension(Piece owner)
    {
        public Moment WhenStarted(ActionModule effect) => owner.When(effect.ExecuteStarted ??= new());

        public Moment WhenEnded(ActionModule effect) => owner.When(effect.ExecuteEnded ??= new());

        /// <summary>The action begins to go back, because it was reverted.</summary>
        public Moment WhenRevertStarted(ActionModule effect) => owner.When(effect.RevertStarted ??= new());

        /// <summary>The action has gone back, because it was reverted.</summary>
        public Moment WhenRevertEnded(ActionModule effect) => owner.When(effect.RevertEnded ??= new());
    }
}
