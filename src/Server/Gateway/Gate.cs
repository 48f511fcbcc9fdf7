using System;
using System.IO;
using System.Threading;
using System.Threading.Tasks;

namespace Halvo.Server;

/// <summary>
/// The one door to the world. Requests and timers pass one after the other; each is one transaction,
/// and no answer leaves before what it tells is stored.
/// </summary>
sealed class Gate(World world, Action<string> log)
{
    readonly SemaphoreSlim turn = new(1, 1);
    readonly Answers answers = new(world.Database);
    readonly Signatures signatures = new(world.Secrets.ApiSignatureSalt, world.Clock);
    bool isClosed;

    public async Task<Reply> Pass(Incoming incoming, string id)
    {
        await Enter();
        try
        {
            return Answer(incoming);
        }
        catch (Refusal refusal)
        {
            return Reply.Failure(world.Clock.UnixSeconds, refusal.Code, refusal.Text, refusal.Status);
        }
        catch (Exception e) when (DiskSpace.IsOut(e))
        {
            log($"{incoming.Verb} {incoming.Path} could not be stored: the disk is full.");
            return Reply.Failure(world.Clock.UnixSeconds, Error.DiskFull);
        }
        catch (Exception e) when (DiskSpace.IsClosed(e))
        {
            log($"{incoming.Verb} {incoming.Path} could not be stored: {e}");
            return Reply.Failure(world.Clock.UnixSeconds, Error.DiskClosed);
        }
        catch (Exception e)
        {
            log($"{incoming.Verb} {incoming.Path} failed, request {id}: {e}");
            return Reply.Failure(world.Clock.UnixSeconds, Error.Fault);
        }
        finally
        {
            turn.Release();
        }
    }

    /// <summary>For timers and developer switches.</summary>
    public async Task<T> Run<T>(Func<T> work)
    {
        await Enter();
        try
        {
            return world.Run(work);
        }
        finally
        {
            turn.Release();
        }
    }

    /// <summary>For what lives outside the saved game.</summary>
    public async Task Do(Action work)
    {
        await Enter();
        try
        {
            work();
        }
        finally
        {
            turn.Release();
        }
    }

    /// <summary>Waits for the one who is inside; nobody comes in after him.</summary>
    public void Close()
    {
        turn.Wait();
        isClosed = true;
        turn.Release();
    }

    async Task Enter()
    {
        await turn.WaitAsync();
        if (!isClosed) return;
        turn.Release();
        throw new IOException("The server has stopped.");
    }

    Reply Answer(Incoming incoming)
    {
        var call = Routes.Find(incoming.Verb, incoming.Path) ?? throw new Refusal(Error.Malformed, status: 404);
        var input = new Lazy<Input>(() => Input.Read(incoming));
        var key = incoming.Verb == "POST" && call.Access != Access.Open ? Answers.Key(incoming) : null;
        var account = Admit(call, incoming, input, key);
        if (key != null && answers.Find(call.Access, key) is { } kept) return Reply.Success(world.Clock.UnixSeconds, kept.Result, kept.Refresh);

        var request = new Request(world, input.Value, account);
        // For itself: a refusal must not take back what has happened before.
        if (world.IsBehind(account, request.Now)) Advance(account, request.Now, call.IsLook);
        var reply = world.Transactions.Run(() =>
        {
            var result = Reply.Result(call.Answer(request));
            // Never on the state itself: the client would ask for it again and again.
            var refresh = call.Refresh || (call is not Userinfo && account is { } id && world.Stale.Contains(id));
            if (key != null) answers.Keep(call.Access, key, result, refresh);
            return Reply.Success(world.Clock.UnixSeconds, result, refresh);
        }, call.IsLook);
        if (account is { } told) world.Stale.Remove(told);
        return reply;
    }

    /// <summary>Who only looks is answered even when nothing can be stored.</summary>
    void Advance(long? account, DateTime now, bool isLook)
    {
        try
        {
            world.Run(() => world.Advance(account, now));
        }
        catch (Exception e) when (isLook && (DiskSpace.IsOut(e) || DiskSpace.IsClosed(e)))
        {
        }
    }

    /// <returns>The account of the session, if the call has one.</returns>
    long? Admit(Call call, Incoming incoming, Lazy<Input> input, byte[]? key)
    {
        switch (call.Access)
        {
            case Access.Challenge:
                var request = Convert.ToHexString(key ?? Answers.Key(incoming));
                if (!world.Challenges.Accept(input.Value.Text("challenge"), input.Value.Text("response"), request, world.Clock.UnixSeconds))
                    throw Refusal.Malformed();
                return null;
            case Access.Session:
                var account = world.Sessions.AccountOf(incoming.Session) ?? throw new Refusal(Error.SessionEnded);
                if (incoming.Verb == "POST" && !signatures.Accept(incoming.Signature, incoming.Session!, incoming.Body)) throw Refusal.Malformed();
                return account;
            default:
                return null;
        }
    }
}
