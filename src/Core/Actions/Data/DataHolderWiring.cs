using System.Linq.Expressions;

namespace Framework.Extensions;

/// <summary>
/// Lets content wire what happens with the values of a holder, as in <c>phrases.WireRequested(clip => voice.SetAudioClip(clip))</c>.
/// </summary>
public static class DataHolderWiring
{
    /// <summary>Wires a call that gets each value that is read.</summary>
    /// <returns>The holder.</returns>
    public static DataHolderBase<T> WireRequested<T>(this DataHolderBase<T> holder, Expression<Action<T>> call)
    {
        holder.ValueRequested = [.. holder.ValueRequested, WiredCall.Read(call, holder.TypeProvider)];
        return holder;
    }

    /// <summary>Wires a call that gets each value that comes from another holder.</summary>
    /// <returns>The holder.</returns>
    public static DataHolderBase<T> WireTransferred<T>(this DataHolderBase<T> holder, Expression<Action<T>> call)
    {
        holder.ValueTransferred = [.. holder.ValueTransferred, WiredCall.Read(call, holder.TypeProvider)];
        return holder;
    }
}
