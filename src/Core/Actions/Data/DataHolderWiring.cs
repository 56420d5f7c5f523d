using System.Linq.Expressions;

namespace Framework.Extensions;

/// <summary>Wires what a holder does with its values: <c>phrases.WireRequested(clip => voice.SetAudioClip(clip))</c>.</summary>
public static class DataHolderWiring
{
    /// <summary>Wires a call that takes each value that is read.</summary>
    public static DataHolderBase<T> WireRequested<T>(this DataHolderBase<T> holder, Expression<Action<T>> call)
    {
        holder.ValueRequested = [.. holder.ValueRequested, WiredCall.Read(call, holder.TypeProvider)];
        return holder;
    }

    /// <summary>Wires a call that takes each value that comes from another holder.</summary>
    public static DataHolderBase<T> WireTransferred<T>(this DataHolderBase<T> holder, Expression<Action<T>> call)
    {
        holder.ValueTransferred = [.. holder.ValueTransferred, WiredCall.Read(call, holder.TypeProvider)];
        return holder;
    }
}
