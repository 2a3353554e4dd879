using Core.Common.Server;
using Engine.Net;

namespace Core.Analytics;

public sealed partial class KTSService
{
    private const float SendInterval = 2;

    // A server that takes the connection and never answers would end all uploads of the run.
    private const int Patience = 30;

    private async Flow Upload(string url)
    {
        await Flow.NextFrame(_ending.Token);
        while (true)
        {
            if (_status == Status.Waiting && _cache.Count > 0)
            {
                _status = Status.Process;
                _sending = _cache.Count;
                Finish(await new Request(url).Method("POST").Parameters(Form()).Timeout(Patience).Execute());
            }

            await Flow.Delay(SendInterval, _ending.Token);
        }
    }

    private OrderedDictionary<string, string> Form() => new()
    {
        ["appName"] = "kovra",
        ["user_id"] = _userID,
        ["platform"] = _platform,
        ["version"] = _version,
        ["batchParams"] = string.Join(KTSLine.LineMark, _cache),
    };

    private void Finish(HttpResponse response)
    {
        if (response is { Result: HttpResult.Success, Error: "" })
        {
            _status = Status.Waiting;
            _cache.RemoveRange(0, _sending);
            _files.Replace(_cache);
            Save().SafeForget();
        }
        else
        {
            _status = Status.Suspend;
            Log.Warning($"[KTS] Service: request failure - {response.Error}");
        }

        _sending = 0;
    }
}
