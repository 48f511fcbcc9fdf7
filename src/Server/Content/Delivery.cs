using System;
using System.IO;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http;

namespace Halvo.Server;

/// <summary>Sends assets, slowly or in part when a developer wants to see that.</summary>
sealed class Delivery
{
    const int Block = 64 * 1024, SmallBlock = 4 * 1024;

    /// <summary>Bytes a second; 0 for as fast as it goes.</summary>
    public int Speed { get; set; }
    /// <summary>Files with this in their name stop in the middle for half a minute.</summary>
    public string Stalled { get; set; } = "";
    /// <summary>Files with this in their name end in the middle.</summary>
    public string Truncated { get; set; } = "";

    public async Task Send(HttpContext context, string path, Asset asset)
    {
        await using Stream stream = asset.File != null ? File.OpenRead(asset.File) : new MemoryStream(asset.Document!);
        var response = context.Response;
        response.ContentType = "application/octet-stream";
        response.ContentLength = stream.Length;
        // The version of a bundle is part of its address.
        if (asset.File != null) response.Headers.CacheControl = "public, max-age=31536000, immutable";
        var breaks = (Truncated != "" && path.Contains(Truncated)) || (Stalled != "" && path.Contains(Stalled));
        var buffer = new byte[Speed > 0 ? Math.Clamp(Speed / 10, 1, Block) : breaks ? SmallBlock : Block];
        long sent = 0;
        for (int read; (read = await stream.ReadAsync(buffer)) > 0; sent += read)
        {
            if (breaks && sent <= stream.Length / 2 && sent + read > stream.Length / 2)
            {
                if (Truncated != "" && path.Contains(Truncated))
                {
                    context.Abort();
                    return;
                }
                await Task.Delay(TimeSpan.FromSeconds(30), context.RequestAborted);
            }
            await response.Body.WriteAsync(buffer.AsMemory(0, read), context.RequestAborted);
            if (Speed > 0) await Task.Delay(1000 * read / Speed, context.RequestAborted);
        }
    }
}
