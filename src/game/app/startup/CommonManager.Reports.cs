/*
 * Activates the ad measurement, counts the install and the start, then posts a JSON report of that
 * start to the log service. AdMeasureSetting has to run first, because it stores the install id
 * that VelmogCommunication reads back. The report is a routine that waits over frames for the
 * advertising id, up to a limit.
 */
using System.Text;
using System.Text.Json;

namespace ONYR.Common;

public enum VelmogCommunicateType { AFTER_INITIAL = 0, AFTER_SIGNIN = 1 }

/// <summary>One start of the game, as the log service wants to know it.</summary>
public sealed class VelmogRequestData : ApiRequestDataBase
{
    /// <summary>
    /// Stays 0 for AFTER_INITIAL and is then posted as the text "0".
    /// </summary>
    public long userId;
    public string udId = "";
    /// <summary>
    /// Empty when tracking is not allowed or no answer came in time.
    /// </summary>
    public string adId = "";
}

// Tells the ad measurement and the log service of each start.
public sealed partial class CommonManager
{
    public void AdMeasureSetting()
    {
        Debug.Log("■■■■■ AdMeasureSetting ■■■■■");
        var service = AdMeasureService.Current;
        service.Activate(new(AdMeasureApplication.For("IOS"), AdMeasureApplication.For("ANDROID")));
        service.TrackInstall();
        service.TrackStart();
        AdMeasureDataSetting.UpdateInstallId(service.UniqueId);
    }

    /// <summary>Posts a report. Nobody hears whether it has arrived.</summary>
    public IEnumerator VelmogCommunication(VelmogCommunicateType velmogCommunicateType)
    {
        Debug.Log("■■■■■ VelmogCommunication: " + VelmogConst.REQUEST_BASE_URL);
        var request = new WebRequest(VelmogConst.REQUEST_BASE_URL, VelmogConst.REQUEST_TIMEOUT);
        request.AddRequestHeader(VelmogConst.REQUEST_HEADER_KEY, VelmogConst.REQUEST_HEADER_VALUE);
        var report = new VelmogRequestData
        {
            userId = velmogCommunicateType == VelmogCommunicateType.AFTER_SIGNIN ? UserContext.UserId : 0,
            udId = AdMeasureDataSetting.InstallId ?? "",
        };

        var isAnswered = false;
        // The callback can run before this call returns, so isAnswered and report must exist
        // already; the loop below then waits for no frame.
        var isAsked = AdMeasureService.Current.RequestAdvertisingId((id, isEnabled) =>
        {
            Debug.Log("advertisingId=" + id);
            (report.adId, isAnswered) = (isEnabled ? id : "", true);
        });
        Debug.Log("■■■■■　result= " + isAsked);
        // Without an answer the report still goes out at this limit. A later one changes nothing,
        // as the JSON is already made.
        var limit = ServerDateTime.Now.AddSeconds(VelmogConst.GET_ADID_WAITTIME);
        Debug.Log("limit.Ticks=" + limit.Ticks);
        while (!isAnswered && ServerDateTime.Now < limit) yield return null;

        // The service takes the id as a text.
        var json = JsonSerializer.Serialize(new { userId = $"{report.userId}", report.udId, report.adId });
        Debug.Log("Json=" + json);
        yield return request.PostAsync(VelmogConst.REQUEST_END_POINT, Encoding.UTF8.GetBytes(json), onCompleted: null, onFailed: null);
        Debug.Log("■■■■■ VelmogCommunication end");
    }
}
