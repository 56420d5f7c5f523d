using System.Runtime.CompilerServices;

namespace Framework.Core;

/// <summary>
/// Moves an asynchronous method to a worker thread: what follows <c>await new HopToThreadPoolAwaitable();</c> runs there.
/// </summary>
internal readonly struct HopToThreadPoolAwaitable : INotifyCompletion
{
    // The compiler needs all members. If this were true, the method would go on at once, on the thread that it came from.
    public bool IsCompleted => false;

    public HopToThreadPoolAwaitable GetAwaiter() => this;

    /// <param name="continuation">The rest of the method.</param>
    public void OnCompleted(Action continuation) => Task.Run(continuation);

    public void GetResult()
    {
    }
}
