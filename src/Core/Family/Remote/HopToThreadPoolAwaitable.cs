using System.Runtime.CompilerServices;

namespace Framework.Core;

/// <summary>Awaiting it goes on on a worker thread.</summary>
internal readonly struct HopToThreadPoolAwaitable : INotifyCompletion
{
    public bool IsCompleted => false;

    public HopToThreadPoolAwaitable GetAwaiter() => this;

    public void OnCompleted(Action continuation) => Task.Run(continuation);

    public void GetResult()
    {
    }
}
