/*
 * Answers a request with the bytes of a file, or with an empty 404 when the file is null.
 */
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http;

namespace Halvo.Server;

static class StaticFiles
{
    public static async Task Serve(HttpContext context, byte[]? file)
    {
        // Status and headers must be set before the write, which sends them off.
        context.Response.StatusCode = file == null ? StatusCodes.Status404NotFound : StatusCodes.Status200OK;
        context.Response.ContentType = "application/octet-stream";
        context.Response.ContentLength = file?.Length ?? 0;
        if (file != null) await context.Response.Body.WriteAsync(file);
    }
}
